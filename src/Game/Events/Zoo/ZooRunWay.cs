using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Race track on which the six best players of a contest run as animals.
/// Players who aren't among the first five can also switch to a view of themselves and their nearest rivals.
/// </summary>
public sealed class ZooRunWay : Element
{
    const int MaxRunners = 6, AlwaysSeen = 5;
    /// <summary>Width of the rim around the lanes in the track's picture.</summary>
    const float Rim = 12;

    readonly ZooRunWayElement[] mAnimalElementList = Many<ZooRunWayElement>(MaxRunners);
    readonly Button mButtonLast = RoundButton(Violet, "gifts/step-left"), mButtonNext = RoundButton(Violet, "gifts/step-right");
    IReadOnlyList<Ranked> ranking = [];
    /// <summary>True for the view of the player and the nearest rivals, false for the best players.</summary>
    bool showsRivals;

    /// <param name="track">Name of the track's picture.</param>
    public ZooRunWay(string track) => Fill(new Picture(track).Wide().With(
        new Node { Wide = true, Height = MaxRunners * ZooRunWayElement.LaneHeight + 2 * Rim, Pad = new(Rim, Rim) }
            .With(Column(mAnimalElementList).Joined().Wide()).In(Bottom),
        mButtonLast.At(Left, over: 26), mButtonNext.At(Right, over: 26)));

    protected override void OnCreated()
    {
        mButtonLast.Clicked += () => SwitchView(toRivals: false);
        mButtonNext.Clicked += () => SwitchView(toRivals: true);
    }

    void SwitchView(bool toRivals)
    {
        PlayClick();
        showsRivals = toRivals;
        Refresh();
    }

    public void Show(IReadOnlyList<Ranked> ranking)
    {
        this.ranking = ranking;
        Refresh();
    }

    void Refresh()
    {
        var own = ranking.FirstOrDefault(static player => player.IsMe)?.Place ?? 0;
        mButtonLast.Active = mButtonNext.Active = own >= AlwaysSeen;
        showsRivals &= own >= AlwaysSeen;
        Ranked[] runners = [.. showsRivals ? ranking.Skip(own - 1).Take(3) : ranking.Take(MaxRunners)];

        for (var lane = 0; lane < MaxRunners; lane++)
        {
            mAnimalElementList[lane].Active = lane < runners.Length;
            if (lane < runners.Length) mAnimalElementList[lane].Show(runners[lane], PartOf(runners[lane].Score), toFinish: !showsRivals);
        }

        float PartOf(int score) => (float)(score - runners[^1].Score) / Math.Max(1, runners[0].Score - runners[^1].Score);
    }
}
