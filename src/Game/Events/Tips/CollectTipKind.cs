using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>What events can count: pieces and combinations on the board, and results of levels.</summary>
public enum CollectTipKind
{
    none, rocket, bomb, colorBall, doubleBall, mvoes, star_3, winAtFirst,
    rocket_Rocket, rocket_Bomb, bomb_Bomb, colorBall_Rocket, colorBall_Bomb,
    bell, zoo_target, cube_yellow, cube_red, cube_blue, cube_green, cube_purple, cube_orange, new_year_2023, autoMax,
}

static class CollectTipKinds
{
    /// <summary>Returns the kind for a removed piece or a combination. The kinds of cubes are in the order of their colours.</summary>
    public static CollectTipKind Of(EItemType piece, EColorType colour = EColorType.none) => piece switch
    {
        EItemType.cube when colour.IsCubeColour => CollectTipKind.cube_yellow + (colour - EColorType.yellow),
        EItemType.rocket => CollectTipKind.rocket,
        EItemType.bomb => CollectTipKind.bomb,
        EItemType.colorBall => CollectTipKind.colorBall,
        EItemType.rocket_2 => CollectTipKind.rocket_Rocket,
        EItemType.rocket_bomb => CollectTipKind.rocket_Bomb,
        EItemType.bomb_2 => CollectTipKind.bomb_Bomb,
        EItemType.colorBall_rocket => CollectTipKind.colorBall_Rocket,
        EItemType.colorBall_bomb => CollectTipKind.colorBall_Bomb,
        EItemType.colorBall_2 => CollectTipKind.doubleBall,
        _ => CollectTipKind.none,
    };
}

static class CollectTipPictures
{
    /// <summary>Returns one picture for a piece, two for a combination, and none for kinds that aren't shown on the board.</summary>
    public static string[] Of(CollectTipKind kind) => kind switch
    {
        CollectTipKind.rocket => ["board/rocket-h"],
        CollectTipKind.bomb => ["board/bomb"],
        CollectTipKind.colorBall => ["board/colourball"],
        CollectTipKind.doubleBall => ["board/colourball", "board/colourball"],
        CollectTipKind.rocket_Rocket => ["board/rocket-h", "board/rocket-v"],
        CollectTipKind.rocket_Bomb => ["board/rocket-h", "board/bomb"],
        CollectTipKind.bomb_Bomb => ["board/bomb", "board/bomb"],
        CollectTipKind.colorBall_Rocket => ["board/colourball", "board/rocket-v"],
        CollectTipKind.colorBall_Bomb => ["board/colourball", "board/bomb"],
        CollectTipKind.bell => ["board/mark-bell"],
        CollectTipKind.zoo_target => ["board/penguin-open"],
        CollectTipKind.new_year_2023 => ["board/mark-newyear"],
        >= CollectTipKind.cube_yellow and <= CollectTipKind.cube_orange => [$"board/{kind.ToString().Replace('_', '-')}"],
        _ => [],
    };
}
