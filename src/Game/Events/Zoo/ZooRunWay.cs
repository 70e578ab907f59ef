using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// A track on which the best six run for what they have collected, as animals. Who isn't among the first five may also look at himself
/// between his next rivals.
/// </summary>
public sealed class ZooRunWay : Element
{
    const int Most = 6, AlwaysSeen = 5;
    /// <summary>That of the lanes in the picture.</summary>
    const float Rim = 12;

    readonly ZooRunWayElement[] mAnimalElementList = Many<ZooRunWayElement>(Most);
    readonly Button mButtonLast = RoundButton(Violet, "gifts/step-left"), mButtonNext = RoundButton(Violet, "gifts/step-right");
    IReadOnlyList<Ranked> ranking = [];
    bool isBesideRivals;

    /// <param name="track">In which season they run.</param>
    public ZooRunWay(string track) => Fill(new Picture(track).Wide().With(
        new Node { Wide = true, Height = Most * ZooRunWayElement.High + 2 * Rim, Pad = new(Rim, Rim) }.With(Column(mAnimalElementList).Joined().Wide()).In(Bottom),
        mButtonLast.At(Left, over: 26), mButtonNext.At(Right, over: 26)));

    protected override void OnCreated()
    {
        mButtonLast.Clicked += () => Look(besideRivals: false);
        mButtonNext.Clicked += () => Look(besideRivals: true);
    }

    void Look(bool besideRivals)
    {
        PlayClick();
        isBesideRivals = besideRivals;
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
        isBesideRivals &= own >= AlwaysSeen;
        Ranked[] runners = [.. isBesideRivals ? ranking.Skip(own - 1).Take(3) : ranking.Take(Most)];

        for (var lane = 0; lane < Most; lane++)
        {
            mAnimalElementList[lane].Active = lane < runners.Length;
            if (lane < runners.Length) mAnimalElementList[lane].Show(runners[lane], PartOf(runners[lane].Score), toFinish: !isBesideRivals);
        }

        float PartOf(int score) => (float)(score - runners[^1].Score) / Math.Max(1, runners[0].Score - runners[^1].Score);
    }
}
