using System.Numerics;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Board;

/// <summary>What flies over the board, and windows that wait: the board asks before it takes its next step. What isn't on the screen never flies.</summary>
partial class GamePlay
{
    /// <summary>When the scene of a level opens, before the level: whatever throws something needs its layer from the first move on.</summary>
    public static void OpenOverlayLayers()
    {
        PanelHelper.ShowPanel<ItemCollectWindow>();
        PanelHelper.ShowPanel<BreadDropWindow>();
        PanelHelper.ShowPanel<BubbleCannonWindow>();
        PanelHelper.ShowPanel<BigRocketPowerCollectWindow>();
        PanelHelper.ShowPanel<BalloonLauncherWindow>();
        PanelHelper.ShowPanel<RocketBoxWindow>();
        PanelHelper.ShowPanel<BallLauncherWindow>();
    }

    // ---- where things fly: as on the smallest stage

    /// <summary>Units there for one of the board.</summary>
    float UnitsInAir => 100 * status.itemScale;
    /// <summary>Units of this stage for one there.</summary>
    public float AirScale => UnitsPerStep / UnitsInAir;
    /// <summary>Counted from the middle of the stage.</summary>
    public Vector2 PlaceInAir(Vector2 onBoard) => (onBoard - cameraHome) * UnitsInAir;

    // ---- what the board asks them

    /// <summary>A level has one of them.</summary>
    internal static ILevelDisplay? Display => GameWindow.Instance ?? (ILevelDisplay?)TimeLimitedLevelGamingWindow.Instance;

    static void React(CharacterReaction reaction) => Display?.RequestCharacterReaction(reaction);

    static bool ItemsFly => ItemCollectWindow.Instance is { InFlight: > 0 };
    static bool BreadFlies => BreadDropWindow.Instance is { InFlight: > 0 };
    static bool BubblesFly => BubbleCannonWindow.Instance is { InFlight: > 0 };
    static bool PowerFlies => BigRocketPowerCollectWindow.Instance is { InFlight: > 0 };
    static bool BalloonsFly => BalloonLauncherWindow.Instance is { InFlight: > 0 };
    static bool BallsFly => BallLauncherWindow.Instance is { InFlight: > 0 };
    static bool RocketBoxLaunches => RocketBoxWindow.Instance is { InFlight: > 0 };
    static bool TrailsFly => Display is { IsCollecting: true };
    static bool StartBoostersWait => RunningGame.Find<StartPropWindow>() is { Shown: true };
}
