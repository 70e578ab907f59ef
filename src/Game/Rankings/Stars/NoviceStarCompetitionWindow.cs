using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Rankings;

public sealed class NoviceStarCompetitionWindow : StarContestWindow
{
    readonly NoviceStarWay mPersonalPrizes;

    public NoviceStarCompetitionWindow() : this(new NoviceStarWay()) { }
    NoviceStarCompetitionWindow(NoviceStarWay way) : base("NewPlayerCompetition", NoviceStarCompetitionManager.Instance, above: way) => mPersonalPrizes = way;

    protected override void OnCreated()
    {
        base.OnCreated();
        mPersonalPrizes.Tapped += (box, prize) =>
        {
            PlayClick();
            mBubble.Show(box, new PrizeDetailLayout(prize.ToPrizes()));
        };
    }

    protected override void Refresh()
    {
        base.Refresh();
        mPersonalPrizes.Refresh();
    }
}

/// <summary>The presents on the way to the last star that counts, and how far the player is.</summary>
public sealed class NoviceStarWay : Element
{
    readonly Bar mProgress = Bar();
    readonly NovicePrizeDetailElement[] mBoxes = [.. NoviceStarCompetitionManager.Milestones.Select(static (milestone, i) => new NovicePrizeDetailElement(i, milestone.Stars))];

    public event Action<Node, RewardBundle>? Tapped;

    public NoviceStarWay()
    {
        Pad = new(20, 0, 34, 0);
        Fill(new Node { Wide = true, Height = 96 }.With(mProgress).With(mBoxes));
    }

    protected override void OnCreated()
    {
        foreach (var (i, box) in mBoxes.Index()) box.Clicked += () => Tapped?.Invoke(box, NoviceStarCompetitionManager.Milestones[i].Prize);
    }

    public void Refresh()
    {
        var contest = NoviceStarCompetitionManager.Instance;
        mProgress.Show(contest.Progress, NoviceStarCompetitionManager.Milestones[^1].Stars);
        foreach (var box in mBoxes) box.Refresh(contest.Claimed);
    }
}

/// <summary>One of them. It stands where its stars are on the bar.</summary>
public sealed class NovicePrizeDetailElement : Button
{
    static readonly string[] Chests = ["ui/chest-wood", "ui/chest-silver", "ui/chest-gold"];

    readonly int index;
    readonly Picture mHasGet = Picture("ui/check", Small);

    public NovicePrizeDetailElement(int index, int stars) : base(Chests[index])
    {
        (this.index, Width, Anchor.X) = (index, 72, (float)stars / NoviceStarCompetitionManager.Milestones[^1].Stars);
        Add(mHasGet.At(TopRight), Label(Violet, size: Small).Show(stars).At(Bottom, over: 16));
    }

    public void Refresh(int claimed) => mHasGet.Active = index < claimed;
}
