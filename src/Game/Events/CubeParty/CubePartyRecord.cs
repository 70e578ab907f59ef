using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>One stage of a party.</summary>
/// <param name="Kind">Pieces to collect.</param>
/// <param name="Target">Number of pieces to collect.</param>
public sealed record CubePartyRecord(CubePartyTargetKind Kind, int Target, RewardBundle Prize)
{
    public Prize DisplayedPrize => Prize.ToPrize();

    /// <summary>
    /// Returns the stages of a party. New parties always collect cubes of one colour. The other variants are for players whose party began
    /// in an earlier version of the game.
    /// </summary>
    public static IReadOnlyList<CubePartyRecord> StagesOf(CubePartyVariant variant, CubePartyTargetKind kind, bool isBeginner)
    {
        switch (variant)
        {
            case CubePartyVariant.cubes:
                var isCube = kind is >= CubePartyTargetKind.cube_yellow and <= CubePartyTargetKind.cube_green;
                return Stages(isCube ? kind : CubePartyTargetKind.cube_yellow, cubes, cubePrizes);
            case CubePartyVariant.specials:
                return Stages(kind == CubePartyTargetKind.bomb ? kind : CubePartyTargetKind.rocket, specials, otherPrizes);
            default:
                var targets = variant == CubePartyVariant.moves && isBeginner ? beginnersMoves : moves;
                return Stages(CubePartyTargetKind.surplus_moves, targets, otherPrizes);
        }
    }

    static IReadOnlyList<CubePartyRecord> Stages(CubePartyTargetKind kind, int[] targets, RewardBundle[] prizes) =>
        [.. targets.Zip(prizes, (target, prize) => new CubePartyRecord(kind, target, prize))];

    /// <summary>Targets of the stages, in order.</summary>
    static readonly int[]
        cubes =
        [
            50, 100, 200, 800, 200, 600, 1200, 400, 1000, 1600, 800, 2000, 800,
            2200, 1200, 4000, 1600, 4000, 8000, 2000, 4000, 40000, 2000, 20000, 40000,
        ],
        specials = [10, 20, 50, 50, 150, 300, 150, 150, 50, 50, 200, 450, 200, 200, 50, 50, 250, 600, 50, 50, 60, 60, 300, 1000],
        beginnersMoves = [20, 30, 40, 40, 30, 80, 30, 30, 40, 40, 40, 120, 40, 40, 50, 50, 50, 160, 30, 30, 50, 50, 100, 200],
        moves = [10, 15, 20, 20, 15, 40, 15, 15, 20, 20, 20, 60, 20, 20, 25, 25, 25, 80, 15, 15, 25, 25, 50, 100];

    static readonly RewardBundle[] cubePrizes =
    [
        Goods.Of(bombs: 1), Goods.Of(coins: 25), Goods.Of(rocketMinutes: 30), Goods.Of(doubleMinutes: 15), Goods.Of(lifeMinutes: 30),
        Goods.Of(colourBallMinutes: 30), Goods.Of(coins: 50), Goods.Of(doubleMinutes: 30), Goods.Of(ferrisWheels: 1), Goods.Of(coins: 100),
        Goods.Of(bombMinutes: 30), Goods.Of(doubleMinutes: 30), Goods.Of(rocketMinutes: 60), Goods.Of(hammers: 3),
        Goods.Of(lifeMinutes: 60), Goods.Of(coins: 200), Goods.Of(doubleMinutes: 30), Goods.Of(hammers: 5),
        Goods.Of(coins: 300), Goods.Of(doubleMinutes: 30),
        Goods.Of(crossRockets: 5), Goods.Of(coins: 400), Goods.Of(bombMinutes: 60), Goods.Of(lifeMinutes: 300), Goods.Of(coins: 500),
    ];

    static readonly RewardBundle[] otherPrizes =
    [
        Goods.Of(rocketMinutes: 15), Goods.Of(bombMinutes: 15), Goods.Of(lifeMinutes: 30),
        Goods.Of(doubleMinutes: 15), Goods.Of(rockets: 2), Goods.Of(coins: 100),
        Goods.Of(bombs: 2), Goods.Of(colourBalls: 2), Goods.Of(lifeMinutes: 30),
        Goods.Of(doubleMinutes: 30), Goods.Of(rockets: 3), Goods.Of(coins: 150),
        Goods.Of(bombs: 3), Goods.Of(colourBalls: 3), Goods.Of(lifeMinutes: 60),
        Goods.Of(doubleMinutes: 30), Goods.Of(rockets: 4), Goods.Of(coins: 200),
        Goods.Of(rocketMinutes: 60), Goods.Of(bombMinutes: 60), Goods.Of(lifeMinutes: 60),
        Goods.Of(doubleMinutes: 30), Goods.Of(hammers: 2), Goods.Of(coins: 250),
    ];
}

/// <summary>What a party is about: surplus moves, special pieces or cubes. The numeric values are saved.</summary>
public enum CubePartyVariant { moves, specials, cubes }
