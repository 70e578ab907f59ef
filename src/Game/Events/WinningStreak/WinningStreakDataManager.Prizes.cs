using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>The prizes on the long route. The short routes have the first eleven of them.</summary>
partial class WinningStreakDataManager
{
    public static readonly IReadOnlyList<WinningStreakPrize> Prizes =
    [
        new(3, 1, Goods.Of(coins: 10, rockets: 1)),
        new(5, 1, Goods.Of(coins: 10, bombs: 1)),
        new(10, 1, Goods.Of(coins: 10, colourBalls: 1)),
        new(15, 2, Goods.Of(coins: 15, hammers: 1)),
        new(20, 2, Goods.Of(coins: 20, rockets: 1, bombs: 1)),
        new(25, 2, Goods.Of(coins: 25, bombMinutes: 10, colourBallMinutes: 10)),
        new(30, 3, Goods.Of(coins: 30, crossRockets: 1)),
        new(35, 3, Goods.Of(coins: 35, lifeMinutes: 15)),
        new(40, 3, Goods.Of(coins: 40, rockets: 2, bombs: 2)),
        new(45, 4, Goods.Of(coins: 45, ferrisWheels: 1)),
        new(50, 4, Goods.Of(coins: 50, bombs: 2, colourBalls: 2)),
        new(55, 4, Goods.Of(coins: 50, hammers: 1)),
        new(60, 5, Goods.Of(coins: 55, lifeMinutes: 15)),
        new(65, 5, Goods.Of(coins: 55, crossRockets: 1)),
        new(70, 5, Goods.Of(coins: 60, rocketMinutes: 15, bombMinutes: 15)),
        new(75, 6, Goods.Of(coins: 60, ferrisWheels: 1)),
        new(80, 6, Goods.Of(coins: 65, bombs: 2, colourBalls: 2)),
        new(85, 6, Goods.Of(coins: 65, hammers: 1)),
        new(90, 7, Goods.Of(coins: 70, lifeMinutes: 15)),
        new(95, 7, Goods.Of(coins: 70, rockets: 2, bombs: 2, hammers: 1)),
        new(100, 7, Goods.Of(coins: 80, colourBalls: 2, crossRockets: 1, ferrisWheels: 1)),
        new(105, 8, Goods.Of(coins: 90, bombs: 2, hammers: 2)),
        new(110, 8, Goods.Of(coins: 100, rocketMinutes: 15, bombMinutes: 15, colourBallMinutes: 15)),
        new(115, 9, Goods.Of(coins: 200, crossRockets: 1, ferrisWheels: 1)),
        new(120, 10, Goods.Of(coins: 300, hammers: 2, crossRockets: 2, ferrisWheels: 2)),
    ];
}

/// <summary>Prize for a number of levels won in a row.</summary>
/// <param name="Step">Number of wins that the prize takes.</param>
/// <param name="BoxLook">Number of the picture of the gift box, from 1 to 10.</param>
public sealed record WinningStreakPrize(int Step, int BoxLook, RewardBundle Goods);
