using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Shows a ranking as a tree with a branch for each player, the best one at the top.</summary>
public sealed class ClimbTree : RankingCountry
{
    /// <summary>Smallest and largest number of branches. With the smallest one the tree is still higher than the screen.</summary>
    const int Least = 10, Most = 100;
    /// <summary>Height of a branch, and of the ground below the tree.</summary>
    const float Step = 150, Ground = 250;
    /// <summary>Where the player's own branch is shown, as a part of the screen's height from the top.</summary>
    const float Eye = .45f;
    /// <summary>Distance and duration of the scrolling when the window opens.</summary>
    const float ScrollDistance = 6 * Step, ScrollSeconds = 1.2f;

    readonly ClimbTreeElement[] mElementList = Many<ClimbTreeElement>(Most);
    readonly TallLandscape country = new("tree-air", "collect/foot", "collect/heights");
    readonly Node mCrown = new() { Wide = true, Height = 300 }, mRoots = new() { Wide = true, Height = Ground };
    readonly Picture mLoading = Loading();
    bool isNew = true;

    public ClimbTree()
    {
        (Wide, Tall) = (true, true);
        mCrown.Add(new Picture("collect/crown") { Width = 760, Floats = true }.At(Bottom, over: 90));
        mElementList[0].Add(new Picture("collect/fringe") { Width = 290, Floats = true }.At(Top, over: 70));
        mRoots.Add(new Picture("collect/roots") { Width = 430, Floats = true }.At(Top, over: 6));
        country.Way.Add(Column(mCrown, Column(mElementList).Joined().Wide(), mRoots).Joined().Wide());
        Add(country, new Picture("streak/shade") { Floats = true, Wide = true, Scale = new(1, -1) }.In(Bottom), mLoading);
    }

    protected override void OnCreated() => country.Way.Moved += ShowHeight;

    /// <summary>Distance of a branch's middle from the top of the tree.</summary>
    float OffsetOf(int place) => mCrown.Height + (place + .5f) * Step;

    /// <summary>Draws only the branches that are on the screen or close to it.</summary>
    void ShowHeight()
    {
        var way = country.Way;
        foreach (var (place, branch) in mElementList.Index())
            branch.Seen = MathF.Abs(OffsetOf(place) - way.Offset - way.Box.Height / 2) < way.Box.Height / 2 + 2 * Step;
    }

    protected override void OnHidden()
    {
        country.Way.KillTweens();
        (country.Way.CanBePulled, isNew) = (true, true);
    }

    public override void Show(IStandings race, bool isAwaited, Action<Node, PlacePrize> onPrize)
    {
        var ranking = race.Ranking;
        mLoading.Active = ranking.Count == 0 && isAwaited;
        for (var place = 0; place < Most; place++)
        {
            mElementList[place].Active = place < Math.Max(ranking.Count, Least);
            if (place < ranking.Count) mElementList[place].Show(ranking[place], race.TokenPicture, race.GetPlacePrize(place), onPrize);
            else mElementList[place].Leave();
        }
        RunningGame.Current.Screen.Layout();                 // computes how far the tree can be scrolled
        country.Sink();
        ShowHeight();
        if (!isNew || ranking.Count == 0) return;
        isNew = false;
        ScrollUpTo(race.OwnPlace ?? 0);
    }

    void ScrollUpTo(int place)
    {
        var way = country.Way;
        var target = Math.Clamp(OffsetOf(place) - way.Box.Height * Eye, 0, way.Furthest);
        (way.Offset, way.CanBePulled) = (Math.Min(target + ScrollDistance, way.Furthest), false);
        Tween.To(way, ScrollSeconds, float.Lerp, () => way.Offset, offset => way.Offset = offset, target)
            .Ease(Ease.OutCubic).Then(() => way.CanBePulled = true);
    }
}
