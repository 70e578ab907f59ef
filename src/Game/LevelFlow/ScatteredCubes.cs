using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Picks random cubes that are to become special pieces, if possible not next to each other.</summary>
sealed class ScatteredCubes(List<BoardPieceInfo> cubes)
{
    const int MaxDraws = 5;

    readonly List<BoardPieceInfo> picked = [];

    /// <summary>Creates a picker for all cubes of a board.</summary>
    public static ScatteredCubes OnBoard(GamePlay board) =>
        new(board.FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered: true, includeChained: true));

    /// <summary>Returns a cube that hasn't been picked yet, or null if all have been.</summary>
    public BoardPieceInfo? Pick()
    {
        if (cubes.Count == 0) return null;
        var cube = Draw();
        for (var draws = 1; draws < MaxDraws && TouchesPicked(cube); draws++) cube = Draw();
        cubes.Remove(cube);
        picked.Add(cube);
        return cube;
    }

    bool TouchesPicked(BoardPieceInfo cube) => picked.Exists(other => Math.Abs(other.x - cube.x) + Math.Abs(other.y - cube.y) < 2);

    BoardPieceInfo Draw() => cubes[Dice.Game.Below(cubes.Count)];
}
