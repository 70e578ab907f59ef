using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>A tree with a branch for each player of a ranking. The best one sits right below its crown.</summary>
public sealed class ClimbTree : RankingCountry
{
    /// <summary>The tree has room for so many players at least, so that it is always higher than the screen, and for so many at most.</summary>
    const int Least = 10, Most = 100;
    const float Step = 150, Ground = 250;
    /// <summary>Where the player's own branch is on the screen, from above.</summary>
    const float Eye = .45f;
    const float FromBelow = 6 * Step, ClimbSeconds = 1.2f;

    readonly ClimbTreeElement[] mElementList = Many<ClimbTreeElement>(Most);
    readonly Heights country = new("tree-air", "collect/foot", "collect/heights");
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

    /// <summary>Shows the part of the tree that can be seen; the rest isn't drawn.</summary>
    void ShowHeight()
    {
        var way = country.Way;
        foreach (var (place, branch) in mElementList.Index())
            branch.Seen = MathF.Abs(mCrown.Height + (place + .5f) * Step - way.Offset - way.Box.Height / 2) < way.Box.Height / 2 + 2 * Step;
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
        RunningGame.Current.Screen.Layout();                 // now the way has its length
        country.Sink();
        ShowHeight();
        if (!isNew || ranking.Count == 0) return;
        isNew = false;
        ClimbTo(race.OwnPlace ?? 0);
    }

    /// <summary>The eye climbs up to the player.</summary>
    void ClimbTo(int place)
    {
        var way = country.Way;
        var there = Math.Clamp(mCrown.Height + (place + .5f) * Step - way.Box.Height * Eye, 0, way.Furthest);
        (way.Offset, way.CanBePulled) = (Math.Min(there + FromBelow, way.Furthest), false);
        Tween.To(way, ClimbSeconds, float.Lerp, () => way.Offset, offset => way.Offset = offset, there).Ease(Ease.OutCubic).Then(() => way.CanBePulled = true);
    }
}
