using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A cell as the target of a projectile.</summary>
/// <param name="position">Point at which the projectile flies, in board units: the centre of the cell or of the piece on it.</param>
public readonly record struct LauncherTarget(int x, int y, Vector2 position);

/// <summary>
/// Picks targets that help to reach a goal: pieces that count for it, pieces that release such items, or cells that keep an animal from
/// falling.
/// </summary>
public static class LauncherTargetPicker
{
    public static Vector2 CellToWorld(int x, int y, int size) => GamePlay.CentreOf(x, y, size);

    /// <summary>Returns up to <paramref name="count"/> different targets, picked at random.</summary>
    public static List<LauncherTarget> PickTargets(EItemType goal, EColorType colour, int count)
    {
        var pool = FindTargets(GamePlay.Instance!, goal, colour);
        var picked = new List<LauncherTarget>();
        for (; count > 0 && pool.Count > 0; count--)
        {
            var index = Dice.Game.Below(pool.Count);
            picked.Add(pool[index]);
            pool.RemoveAt(index);
        }
        return picked;
    }

    static List<LauncherTarget> FindTargets(GamePlay board, EItemType goal, EColorType colour)
    {
        switch (goal)
        {
            case EItemType.cube when colour != EColorType.autoMax:
                return [.. board.FindCubesOfColor(colour, includeCovered: true, includeChained: true).Select(At)];
            case EItemType.balloon or EItemType.box:
                return [.. Pieces(goal).Where(HasWantedColour).Select(At)];
            case EItemType.pencil: return [.. Pieces(EItemType.pencil_box).Select(At)];
            case EItemType.cake: return [.. Pieces(EItemType.oven).Select(At)];
            case EItemType.ball: return [.. (Pieces(goal) is { Count: > 0 } balls ? balls : Pieces(EItemType.ball_basket)).Select(At)];
            case EItemType.shelf: return [.. Pieces(goal).Where(static shelf => shelf.layers > 1).Select(At)];
            case >= EItemType.ice_breaker_up and <= EItemType.ice_breaker_right:
                return [.. Enumerable.Range((int)EItemType.ice_breaker_up, 4).SelectMany(type => Pieces((EItemType)type)).Select(At)];
            case EItemType.cage or EItemType.bubble or EItemType.chains or EItemType.grass or EItemType.chainNet:
                return [.. board.ListCellsWithLayer(goal).Select(At)];
            case EItemType.bear or EItemType.bigDog: return CellsBlocking(EItemType.bear);
            case EItemType.small_panda: return CellsBlocking(goal, EItemType.big_panda);
            case EItemType.small_bear_2022: return CellsBlocking(goal, EItemType.big_bear_2022);
            case EItemType.helicopter or EItemType.tortoise or EItemType.snail: return CellsBlocking(goal);
            case EItemType.bird:
                return [.. Pieces(goal).SelectMany(bird => bird.layers > 1 ? [At(bird)] : board.CellsInTheWayOf(bird).Select(At))];
            default: return PieceKinds.Of(goal).IsLauncherTarget ? [.. Pieces(goal).Select(At)] : [];
        }

        List<BoardPieceInfo> Pieces(EItemType type) =>
            board.FindPiecesOfType(type, includeMoving: false, includeCovered: true, includeChained: true);

        bool HasWantedColour(BoardPieceInfo piece) => colour switch
        {
            EColorType.autoMax => piece.color != EColorType.none,
            EColorType.none => piece.color == EColorType.none,
            _ => false,
        };

        List<LauncherTarget> CellsBlocking(params EItemType[] animals) =>
            [.. animals.SelectMany(Pieces).SelectMany(board.CellsInTheWayOf).Select(At)];
    }

    static LauncherTarget At(BoardPieceInfo piece) => new(piece.x, piece.y, CellToWorld(piece.x, piece.y, piece.size));
    static LauncherTarget At(GridPoint cell) => new(cell.x, cell.y, CellToWorld(cell.x, cell.y, 1));
}
