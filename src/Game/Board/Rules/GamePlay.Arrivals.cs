namespace Cubegrove.Game.Board;

/// <summary>
/// Removes things that aren't removed by hits: animals that have reached the bottom of the board, ovens and bird houses that aren't needed
/// any more, curtains whose goals are met, and bubbles that no cube can reach any more.
/// </summary>
partial class GamePlay
{
    /// <summary>Collects animals at the end of their fall path, unless they are caged. Doesn't wait for the board to settle.</summary>
    void CollectArrivedItems()
    {
        foreach (var piece in pieces)
        {
            if (piece.falling || !HasArrived(piece) || cellGrid[piece.Place] is { cage: > 0 }) continue;
            CollectGoalItem(piece);
            if (piece.type != EItemType.bird) status.score += piece.size == 2 ? 100 : piece.score;
            DetachPiece(piece)?.Destroy();
        }
    }

    /// <summary>Returns true for an animal that is collected at the bottom. Birds have to be free of their leaves.</summary>
    public static bool MustComeDown(BoardPieceInfo piece) =>
        piece.Has(PieceTraits.Arrives) || piece is { type: EItemType.bird, layers: 1 };

    /// <summary>Returns true if an animal is at the end of its fall path. Animals without a path never arrive.</summary>
    bool HasArrived(BoardPieceInfo piece) =>
        MustComeDown(piece) && piece.pathIndex >= 0 && piece.pathStep >= status.fallPaths[piece.pathIndex].Count - 1;

    /// <summary>
    /// Returns the cells that keep an animal from falling and that a hit can help to clear. These are the next cell on its path and, for a
    /// large animal, also the cell to the right of that.
    /// </summary>
    public IEnumerable<GridPoint> CellsInTheWayOf(BoardPieceInfo animal)
    {
        if (animal.pathIndex >= 0)
        {
            var (path, next) = (status.fallPaths[animal.pathIndex], animal.pathStep + 1);
            if (next < path.Count && IsInTheWay(path[next])) yield return path[next];
        }
        var right = new GridPoint(animal.x + 1, animal.y - 1);
        if (animal.size == 2 && IsInTheWay(right)) yield return right;
    }

    /// <summary>Returns true if the cell contains a piece or a cage that a hit can damage.</summary>
    bool IsInTheWay(GridPoint place) =>
        cellGrid[place] is { curtain: 0 } cell
        && (cell.cage > 0 || pieces[cell.pieceIndex] is { } piece && (piece.takesDirectHits || IsSimpleSpecial(piece.type)));

    /// <summary>Opens curtains if all items for their goals have arrived. Returns true if any curtains were opened.</summary>
    bool OpenFinishedCurtains()
    {
        var opened = false;
        for (var i = 0; i < subGoalGroups.Count; i++)
        {
            if (subGoalGroups[i] is not { } curtains || !curtains.goals.TrueForAll(static goal => goal.arrived >= goal.required)) continue;
            SetCurtain(curtains, 0);
            curtainObjects[i]?.Open();
            (subGoalGroups[i], curtainObjects[i], opened) = (null, null, true);
        }
        if (opened) FindWallGroups();
        return opened;
    }

    void SetCurtain(SubGoalGroupRecord curtains, int value)
    {
        for (var x = curtains.x; x < curtains.x + curtains.width; x++)
            for (var y = curtains.y; y < curtains.y + curtains.height; y++) cellGrid[x, y]!.curtain = value;
    }

    bool OvenStep() => RemoveHouses(EItemType.oven, EItemType.cake, "sound_oven_destroy");
    bool BirdHouseStep() => RemoveHouses(EItemType.birdHouse, EItemType.flyBird, "sound_birdHouse_destroy");

    /// <summary>
    /// Removes all ovens or bird houses if no goal needs their items any more. Chained ones stay. Returns true if any were removed.
    /// </summary>
    /// <param name="item">Kind of item that the houses release when they are hit.</param>
    bool RemoveHouses(EItemType type, EItemType item, string sound)
    {
        if (!IsGoalTypeComplete(item) || IsGoalItem(item, EColorType.none)) return false;
        var removed = false;
        foreach (var house in pieces)
        {
            if (house.type != type || !IsIncluded(house, includeCovered: true, includeChained: false)) continue;
            removed = true;
            DetachPiece(house)?.Destroy();
            PlayElementEffect(house, 0);
            status.score += house.score;
            PopBubbleAt(house.x, house.y);
        }
        if (removed) AudioManager.Instance.PlaySound(sound);
        return removed;
    }

    /// <summary>
    /// Bursts the bubbles on empty cells that get no new cubes, because otherwise their goal could never be met. Returns true if there were
    /// any.
    /// </summary>
    bool BurstLostBubbles()
    {
        var burst = false;
        foreach (var cell in cells)
        {
            if (cell is not { bubble: > 0, pieceIndex: NullNum } || CanBeRefilled(cell.Place)) continue;
            PopBubbleAt(cell.x, cell.y);
            burst = true;
        }
        return burst;
    }

    /// <summary>Returns false if there is a machine above the cell that is never removed, such as a cannon.</summary>
    bool CanBeRefilled(GridPoint place)
    {
        if (FindPathOfCell(place) is not var (path, step)) return false;
        while (--step >= 0)
            if (PieceAt(status.fallPaths[path][step])?.Has(PieceTraits.Permanent) == true) return false;
        return true;
    }
}
