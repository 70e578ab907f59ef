using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Access to the window around the board, and to the overlays in which items fly over it. The rules wait for these items.
/// </summary>
partial class GamePlay
{
    /// <summary>Opens all overlays. Without them no items fly: some are then counted at once, others never appear.</summary>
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

    // ---- coordinates of the overlays: those of a stage of the smallest size

    /// <summary>Overlay units per board unit.</summary>
    float OverlayUnits => 100 * status.itemScale;
    /// <summary>Stage units per overlay unit.</summary>
    public float OverlayScale => StageUnitsPerUnit / OverlayUnits;
    /// <summary>Converts a position from board units to overlay units. The origin of the overlays is the centre of the stage.</summary>
    public Vector2 ToOverlay(Vector2 onBoard) => (onBoard - cameraHome) * OverlayUnits;

    // ---- state of the windows

    /// <summary>The window around the board. Null if robots or tests play on a board without a window.</summary>
    internal ILevelDisplay? Display => levelFlow.Display;

    void React(CharacterReaction reaction) => Display?.RequestCharacterReaction(reaction);

    static bool ItemsFly => ItemCollectWindow.Instance is { InFlight: > 0 };
    static bool BreadFlies => BreadDropWindow.Instance is { InFlight: > 0 };
    static bool BubblesFly => BubbleCannonWindow.Instance is { InFlight: > 0 };
    static bool PowerFlies => BigRocketPowerCollectWindow.Instance is { InFlight: > 0 };
    static bool BalloonsFly => BalloonLauncherWindow.Instance is { InFlight: > 0 };
    static bool BallsFly => BallLauncherWindow.Instance is { InFlight: > 0 };
    static bool RocketBoxLaunches => RocketBoxWindow.Instance is { InFlight: > 0 };
    bool TrailsFly => Display is { IsCollecting: true };
}
