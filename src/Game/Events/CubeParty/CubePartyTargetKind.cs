using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Pieces that a party collects. The numeric values are saved; those of cubes equal their <see cref="EColorType"/>.</summary>
public enum CubePartyTargetKind { none, cube_yellow, cube_red, cube_blue, cube_green, rocket, bomb, surplus_moves = 14 }

static class CubePartyTargets
{
    public static string PictureOf(CubePartyTargetKind kind) => kind switch
    {
        CubePartyTargetKind.rocket => "board/rocket-h",
        CubePartyTargetKind.bomb => "board/bomb",
        CubePartyTargetKind.surplus_moves => "daily/sign-moves",
        _ => $"cube-party/guest-{kind.ToString()["cube_".Length..]}",
    };

    /// <summary>Key of the text that explains the stage.</summary>
    public static string RulesOf(CubePartyTargetKind kind) => kind switch
    {
        CubePartyTargetKind.cube_red => "CollectText_CubeRed",
        CubePartyTargetKind.cube_blue => "CollectText_CubeBlue",
        CubePartyTargetKind.cube_green => "CollectText_CubeGreen",
        CubePartyTargetKind.rocket => "CollectText_Rocket",
        CubePartyTargetKind.bomb => "CollectText_Bomb",
        CubePartyTargetKind.surplus_moves => "CollectText_Moves",
        _ => "CollectText_CubeYellow",
    };

    public static CubePartyTargetKind Of(EItemType piece, EColorType colour) => piece switch
    {
        EItemType.rocket => CubePartyTargetKind.rocket,
        EItemType.bomb => CubePartyTargetKind.bomb,
        EItemType.cube when colour is >= EColorType.yellow and <= EColorType.green => (CubePartyTargetKind)colour,
        _ => CubePartyTargetKind.none,
    };
}
