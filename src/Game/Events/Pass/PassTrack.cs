using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// One of the two tracks of prizes in the season pass: the free one for everybody, or the one for players with the golden pass.
/// Stores which prizes the player has claimed.
/// </summary>
public sealed class PassTrack(string key, IReadOnlyList<RewardBundle> prizes)
{
    readonly SavedNumbers taken = new(key, PassStage.Count);

    public IReadOnlyList<RewardBundle> Prizes => prizes;
    public bool HasTaken(int stage) => taken[stage] != 0;
    public void Take(int stage) => taken[stage] = 1;
    public void Reset() => taken.Clear();

    public static readonly IReadOnlyList<RewardBundle> FreePrizes =
    [
        Goods.Of(bombs: 1), Goods.Of(colourBalls: 1), Goods.Of(rockets: 1), Goods.Of(ferrisWheels: 1), Goods.Of(coins: 10),
        Goods.Of(lifeMinutes: 15, crossRockets: 1),
        Goods.Of(hammers: 1), Goods.Of(bombs: 1), Goods.Of(colourBallMinutes: 15), Goods.Of(rockets: 1),
        Goods.Of(ferrisWheels: 1, crossRockets: 1),
        Goods.Of(crossRockets: 1), Goods.Of(coins: 10), Goods.Of(lifeMinutes: 15), Goods.Of(rockets: 1),
        Goods.Of(bombs: 1, crossRockets: 1),
        Goods.Of(bombs: 1), Goods.Of(coins: 10), Goods.Of(colourBalls: 1), Goods.Of(ferrisWheels: 1),
        Goods.Of(bombs: 1, crossRockets: 1, rockets: 1),
        Goods.Of(lifeMinutes: 30), Goods.Of(rockets: 1), Goods.Of(crossRockets: 1), Goods.Of(bombs: 1),
        Goods.Of(lifeMinutes: 30, colourBalls: 1, hammers: 1),
        Goods.Of(crossRockets: 1), Goods.Of(coins: 20), Goods.Of(bombs: 2), Goods.Of(hammers: 1),
        Goods.Of(rockets: 3, bombs: 3, colourBalls: 3, ferrisWheels: 3),
    ];

    /// <summary>The first prize is empty here, because it raises the limit of lives: <see cref="PassManager.LivesStage"/>.</summary>
    public static readonly IReadOnlyList<RewardBundle> GoldenPrizes =
    [
        new(), Goods.Of(lifeMinutes: 15), Goods.Of(hammers: 1), Goods.Of(crossRockets: 1), Goods.Of(ferrisWheels: 1),
        Goods.Of(hammers: 1, coins: 20, bombMinutes: 15),
        Goods.Of(ferrisWheels: 2), Goods.Of(rockets: 2), Goods.Of(bombs: 2), Goods.Of(hammers: 2),
        Goods.Of(coins: 20, lifeMinutes: 30),
        Goods.Of(rocketMinutes: 30), Goods.Of(ferrisWheels: 2), Goods.Of(coins: 30), Goods.Of(bombs: 2),
        Goods.Of(rockets: 2, lifeMinutes: 60, crossRockets: 2, coins: 30),
        Goods.Of(crossRockets: 2), Goods.Of(bombMinutes: 30), Goods.Of(hammers: 2), Goods.Of(rockets: 2),
        Goods.Of(bombs: 2, colourBalls: 2, crossRockets: 2, ferrisWheels: 2, coins: 40),
        Goods.Of(crossRockets: 2), Goods.Of(bombs: 2), Goods.Of(colourBallMinutes: 30), Goods.Of(rockets: 3),
        Goods.Of(rocketMinutes: 30, bombMinutes: 30, hammers: 1, coins: 40),
        Goods.Of(colourBalls: 3), Goods.Of(lifeMinutes: 60), Goods.Of(crossRockets: 3), Goods.Of(ferrisWheels: 3),
        Goods.Of(hammers: 5, lifeMinutes: 60, rocketMinutes: 60, bombMinutes: 60, colourBallMinutes: 60, coins: 100),
    ];
}
