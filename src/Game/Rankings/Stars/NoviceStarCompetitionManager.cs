using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// The first star contest of a new player. It runs once, until midnight of the next day. Milestone prizes can be won with up to 90 stars.
/// </summary>
public sealed class NoviceStarCompetitionManager() : StarContestManager("NoviceStarCompetitionManager", Prizes), IExclusiveEvent
{
    static readonly RewardBundle[] Prizes =
    [
        Goods.Of(coins: 300),
        Goods.Of(coins: 200),
        Goods.Of(coins: 100),
        Goods.Of(hammers: 3),
        Goods.Of(hammers: 2),
        .. Enumerable.Repeat(Goods.Of(hammers: 1), 5),
    ];

    const string Name = "zvq_NoviceStarCompetition_ID_2021_9_6";

    readonly Saved<int> starRate = new("KeyStarRate_NoviceStarCompetition", 1);

    public static NoviceStarCompetitionManager Instance => RunningGame.Get<NoviceStarCompetitionManager>();

    public override IReadOnlyList<Milestone> Milestones { get; } =
    [
        new(15, Goods.Of(lifeMinutes: 30)),
        new(45, Goods.Of(hammers: 1, crossRockets: 1, ferrisWheels: 1)),
        new(90, Goods.Of(coins: 100)),
    ];

    /// <summary>
    /// Returns null if the contest has run before. It doesn't begin during a star tournament either, because both use the same ranking,
    /// nor during events with bells.
    /// </summary>
    protected override Period? FindPeriod() =>
        HasBegun(Name) || Players.IsInUse || IBellCollector.Any ? null : Period.UntilMidnight(Now, moreDays: 1);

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

    /// <summary>
    /// Factor by which the stars of the next won level are multiplied. Saved, because the player has paid for it before the stars are
    /// granted.
    /// </summary>
    public int StarRate
    {
        get => starRate;
        set => starRate.Value = value;
    }

    public override void AddProgress(int stars, int level)
    {
        base.AddProgress(stars * StarRate, level);
        StarRate = 1;
    }

    protected override string NameOfPlace(string place) => $"novice_stars_place_{place}";
}
