using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>A first contest for stars. It comes once and ends tomorrow at midnight; on the way to 90 stars there are presents for everybody.</summary>
public sealed class NoviceStarCompetitionManager() : StarContestManager("NoviceStarCompetitionManager",
    [Goods.Of(coins: 300), Goods.Of(coins: 200), Goods.Of(coins: 100), Goods.Of(hammers: 3), Goods.Of(hammers: 2), .. Enumerable.Repeat(Goods.Of(hammers: 1), 5)]), IRunsAlone
{
    const string Name = "zvq_NoviceStarCompetition_ID_2021_9_6";

    public static NoviceStarCompetitionManager Instance => RunningGame.Get<NoviceStarCompetitionManager>();

    public override IReadOnlyList<Milestone> Milestones { get; } =
        [new(15, Goods.Of(lifeMinutes: 30)), new(45, Goods.Of(hammers: 1, crossRockets: 1, ferrisWheels: 1)), new(90, Goods.Of(coins: 100))];

    /// <summary>A tournament that runs keeps the ranking for itself.</summary>
    protected override Period? FindPeriod() => HasBegun(Name) || Players.IsInUse || ICollectsBells.Any ? null : Period.UntilNight(Now, 1);

    public override void Begin(Period period)
    {
        base.Begin(period);
        MarkBegun(Name);
    }

    protected override void Reset()
    {
        base.Reset();
        StarRate = 1;
    }

    /// <summary>So often the stars of the next won level count.</summary>
    public int StarRate { get; set; } = 1;

    public override void AddProgress(int stars, int level)
    {
        base.AddProgress(stars * StarRate, level);
        StarRate = 1;
    }

    protected override string NameOfPlace(string place) => $"novice_stars_place_{place}";
}
