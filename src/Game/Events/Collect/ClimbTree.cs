using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Scrollable tree that shows a ranking. It has a branch for each player, with the best player at the top.</summary>
public sealed class ClimbTree : RankingLandscape
{
    /// <summary>The tree has at least this number of branches, so that it fills the screen. Some may be empty.</summary>
    const int MinBranches = 10;
    const int MaxBranches = 100;
    const float BranchHeight = 150, GroundHeight = 250;
    /// <summary>Where the window shows the player's own branch: 0 is the top of the screen, 1 the bottom.</summary>
    const float OwnBranchAt = .45f;
    /// <summary>When the window opens, the tree scrolls up over this distance to the player's own branch.</summary>
    const float ScrollDistance = 6 * BranchHeight, ScrollSeconds = 1.2f;

    readonly ClimbTreeElement[] mElementList = Many<ClimbTreeElement>(MaxBranches);
    readonly TallLandscape landscape = new("tree-air", "collect/foot", "collect/heights");
    readonly Node mCrown = new() { Wide = true, Height = 300 }, mRoots = new() { Wide = true, Height = GroundHeight };
    readonly Picture mLoading = Loading();
    /// <summary>True until the open window has scrolled to the player's own branch.</summary>
    bool mustScroll = true;

    public ClimbTree()
    {
        (Wide, Tall) = (true, true);
        mCrown.Add(new Picture("collect/crown") { Width = 760, Floats = true }.At(Bottom, over: 90));
        mElementList[0].Add(new Picture("collect/fringe") { Width = 290, Floats = true }.At(Top, over: 70));
        mRoots.Add(new Picture("collect/roots") { Width = 430, Floats = true }.At(Top, over: 6));
        landscape.Steps = mElementList;
        landscape.Scroll.Add(Column(mCrown, Column(mElementList).Joined().Wide(), mRoots).Joined().Wide());
        Add(landscape, new Picture("streak/shade") { Floats = true, Wide = true, Scale = new(1, -1) }.In(Bottom), mLoading);
    }

    /// <summary>Distance of a branch's middle from the top of the tree.</summary>
    float OffsetOf(int place) => mCrown.Height + (place + .5f) * BranchHeight;

    protected override void OnHidden()
    {
        landscape.Scroll.KillTweens();
        (landscape.Scroll.CanScroll, mustScroll) = (true, true);
    }

    public override void Show(IStandings race, bool isAwaited, Action<Node, PlacePrize> onPrize)
    {
        var ranking = race.Ranking;
        mLoading.Active = ranking.Count == 0 && isAwaited;
        for (var place = 0; place < MaxBranches; place++)
        {
            mElementList[place].Active = place < Math.Max(ranking.Count, MinBranches);
            if (place < ranking.Count) mElementList[place].Show(ranking[place], race.TokenPicture, race.GetPlacePrize(place), onPrize);
            else mElementList[place].ShowEmpty();
        }
        RunningGame.Current.Screen.Layout();                 // computes how far the tree can be scrolled
        if (!mustScroll || ranking.Count == 0) return;
        mustScroll = false;
        ScrollUpTo(race.OwnPlace ?? 0);
    }

    void ScrollUpTo(int place)
    {
        var scroll = landscape.Scroll;
        var target = Math.Clamp(OffsetOf(place) - scroll.Box.Height * OwnBranchAt, 0, scroll.MaxOffset);
        (scroll.Offset, scroll.CanScroll) = (Math.Min(target + ScrollDistance, scroll.MaxOffset), false);
        Tween.To(scroll, ScrollSeconds, float.Lerp, () => scroll.Offset, offset => scroll.Offset = offset, target)
            .Ease(Ease.OutCubic).Then(() => scroll.CanScroll = true);
    }
}
