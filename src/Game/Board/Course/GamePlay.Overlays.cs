using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Access to the windows over and around the board. The rules wait while items fly in an overlay; a closed overlay has no flying items.
/// </summary>
partial class GamePlay
{
    /// <summary>Opens the overlays in which items fly. Called when the scene opens, since they are needed from the first move on.</summary>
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

    // ---- coordinates of the overlays, which are those of the smallest stage

    /// <summary>Overlay units per board unit.</summary>
    float OverlayUnits => 100 * status.itemScale;
    /// <summary>Stage units per overlay unit.</summary>
    public float OverlayScale => UnitsPerStep / OverlayUnits;
    /// <summary>Converts a position in board units to the overlays. Their origin is the centre of the stage.</summary>
    public Vector2 ToOverlay(Vector2 onBoard) => (onBoard - cameraHome) * OverlayUnits;

    // ---- state of the windows

    /// <summary>The window around the board, or null if there is only the board.</summary>
    internal ILevelDisplay? Display => leader.Display;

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
