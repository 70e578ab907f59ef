using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>Progress bar of a contest, with its milestone prizes.</summary>
public sealed class ContestProgressBar : Element
{
    readonly ContestManager contest;
    readonly ContestScenery? scenery;
    readonly Bar mProgress = Bar();
    readonly Pill mTextProgress;
    readonly PersonalPrizeDetailElement[] mBoxes;

    public event Action<Node, RewardBundle>? Tapped;

    /// <param name="scenery">Picture that grows while the player collects; null for none.</param>
    public ContestProgressBar(ContestManager contest, ContestScenery? scenery = null, Text? description = null)
    {
        (this.contest, this.scenery, Active) = (contest, scenery, contest.Milestones.Count > 0);
        mBoxes = [.. contest.Milestones.Select((milestone, i) =>
            new PersonalPrizeDetailElement(i, milestone.Needed, maximum: contest.Milestones[^1].Needed))];
        mTextProgress = Pill(contest.TokenPicture);
        mProgress.Caption.Active = false;                    // hidden behind the prizes
        var bar = new Node { Wide = true }.With(mProgress).With(mBoxes);
        var barWithMargins = new Node { Wide = true, Height = 96, Pad = new(20, 0, 34, 0) }.With(bar);
        Node above = scenery == null ? mTextProgress : Column(description!, scenery.With(mTextProgress.At(Top, over: -12))).Wide();
        Fill(Column(above, barWithMargins).Joined().Wide());
    }

    protected override void OnCreated()
    {
        foreach (var (i, box) in mBoxes.Index()) box.Clicked += () => Tapped?.Invoke(box, contest.Milestones[i].Prize);
    }

    public void Refresh()
    {
        if (!Active) return;
        var maximum = contest.Milestones[^1].Needed;
        mProgress.Show(contest.Progress, maximum);
        mTextProgress.Caption.Show(contest.Progress > maximum ? $"{contest.Progress}" : $"{contest.Progress}/{maximum}");
        scenery?.Show((float)contest.Progress / maximum);
        foreach (var box in mBoxes) box.Refresh(contest.Claimed);
    }
}

/// <summary>A milestone prize. Its place on the bar shows how much the player has to collect for it.</summary>
public sealed class PersonalPrizeDetailElement : Button
{
    static readonly string[] Chests = ["ui/chest-wood", "ui/chest-silver", "ui/chest-gold"];

    readonly int index;
    readonly Picture mHasGet = Picture("ui/check", Small);

    public PersonalPrizeDetailElement(int index, int needed, int maximum) : base(Chests[index])
    {
        (this.index, Width, Anchor.X) = (index, 72, (float)needed / maximum);
        Add(mHasGet.At(TopRight), Label(Violet, size: Small).Show(needed).At(Bottom, over: 16));
    }

    public void Refresh(int claimed) => mHasGet.Active = index < claimed;
}

/// <summary>Base of pictures that grow while the player collects.</summary>
public abstract class ContestScenery : Element
{
    /// <param name="part">Progress towards the last milestone prize; 1 or more when it is reached.</param>
    public abstract void Show(float part);
}
