using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Picks cubes that become special pieces. If that can be helped, no two of them touch.</summary>
sealed class ScatteredCubes(List<BoardPieceInfo> cubes)
{
    const int MostDraws = 5;

    readonly List<BoardPieceInfo> picked = [];

    /// <summary>Picks a cube; none when all are taken.</summary>
    public BoardPieceInfo? Pick()
    {
        if (cubes.Count == 0) return null;
        var cube = Draw();
        for (var draws = 1; draws < MostDraws && picked.Exists(other => Math.Abs(other.x - cube.x) + Math.Abs(other.y - cube.y) < 2); draws++) cube = Draw();
        cubes.Remove(cube);
        picked.Add(cube);
        return cube;
    }

    BoardPieceInfo Draw() => cubes[Dice.Game.Below(cubes.Count)];
}
