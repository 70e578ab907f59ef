using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>One stage of the cherry blossom event.</summary>
/// <param name="Kind">Pieces to collect.</param>
/// <param name="Target">Number of pieces to collect.</param>
/// <param name="Prize">A video doubles it, except for its coins.</param>
public sealed record Snowman2021Stage(CollectTipKind Kind, int Target, RewardBundle Prize)
{
    public static readonly IReadOnlyList<Snowman2021Stage> All =
    [
        new(CollectTipKind.cube_green, 400, Goods.Of(lifeMinutes: 30, rocketMinutes: 15)),
        new(CollectTipKind.bomb, 50, Goods.Of(lifeMinutes: 30, colourBallMinutes: 15)),
        new(CollectTipKind.cube_red, 500, Goods.Of(lifeMinutes: 30, bombMinutes: 15)),
        new(CollectTipKind.rocket, 80, Goods.Of(lifeMinutes: 30, bombMinutes: 15, colourBallMinutes: 15)),
        new(
            CollectTipKind.cube_yellow, 800,
            Goods.Of(coins: 1000, lifeMinutes: 30, rocketMinutes: 15, bombMinutes: 15, colourBallMinutes: 15)),
    ];

    /// <summary>Picture of the pieces to collect.</summary>
    public string Picture => CollectTipPictures.Of(Kind)[0];
}
