namespace Cubegrove.Game.Board;

/// <summary>What pieces do that no hit removes: animals reach the bottom, ovens and bird houses have given enough, curtains open.</summary>
partial class GamePlay
{
    /// <summary>Animals leave at the end of their path, unless a cage holds them there. Also while others still fall.</summary>
    void CollectArrivedItems()
    {
        foreach (var piece in pieces)
        {
            if (piece.falling || !HasArrived(piece) || cellGrid[piece.Place] is { cage: > 0 }) continue;
            CollectGoalItem(piece);
            if (piece.type != EItemType.bird) status.score += piece.size == 2 ? 100 : piece.score;
            TakeOff(piece)?.Destroy();
        }
    }

    /// <summary>One that stands on no path never arrives.</summary>
    bool HasArrived(BoardPieceInfo piece) =>
        (piece.Has(PieceTraits.Arrives) || piece is { type: EItemType.bird, layers: 1 })
        && piece.pathIndex >= 0 && piece.pathStep >= status.fallPaths[piece.pathIndex].Count - 1;

    /// <summary>What keeps an animal from sinking: below it, and below the right half of a large one.</summary>
    public IEnumerable<GridPoint> CellsInTheWayOf(BoardPieceInfo animal)
    {
        if (animal.pathIndex >= 0 && status.fallPaths[animal.pathIndex] is var path && animal.pathStep + 1 < path.Count && IsInTheWay(path[animal.pathStep + 1]))
            yield return path[animal.pathStep + 1];
        var right = new GridPoint(animal.x + 1, animal.y - 1);
        if (animal.size == 2 && IsInTheWay(right)) yield return right;
    }

    /// <summary>A hit would help.</summary>
    bool IsInTheWay(GridPoint place) =>
        cellGrid[place] is { curtain: 0 } cell
        && (cell.cage > 0 || pieces[cell.pieceIndex] is { } piece && (piece.takesDirectHits || IsSimpleSpecial(piece.type)));

    /// <summary>Curtains whose goals are all seen to be met open. Yes: some did.</summary>
    bool OpenFinishedCurtains()
    {
        var opened = false;
        for (var i = 0; i < subGoalGroups.Count; i++)
        {
            if (subGoalGroups[i] is not { } block || !block.goals.TrueForAll(static goal => goal.arrived >= goal.required)) continue;
            SetCurtain(block, 0);
            curtainObjects[i]?.Open();
            (subGoalGroups[i], curtainObjects[i], opened) = (null, null, true);
        }
        if (opened) FindWallGroups();
        return opened;
    }

    void SetCurtain(SubGoalGroupRecord block, int value)
    {
        for (var x = block.x; x < block.x + block.width; x++)
            for (var y = block.y; y < block.y + block.height; y++) cellGrid[x, y]!.curtain = value;
    }

    bool OvenStep() => RemoveHouses(EItemType.oven, EItemType.cake, "sound_oven_destroy");
    bool BirdHouseStep() => RemoveHouses(EItemType.birdHouse, EItemType.flyBird, "sound_birdHouse_destroy");

    /// <summary>Once the goals have enough of what they give, those that no chain holds go. Yes: some did.</summary>
    bool RemoveHouses(EItemType type, EItemType gives, string sound)
    {
        if (!IsGoalTypeComplete(gives) || IsGoalItem(gives, EColorType.none)) return false;
        var removed = false;
        foreach (var house in pieces)
        {
            if (house.type != type || !IsWithin(house, includeCovered: true, includeChained: false)) continue;
            removed = true;
            TakeOff(house)?.Destroy();
            PlayElementEffect(house, 0);
            status.score += house.score;
            PopBubbleAt(house.x, house.y);
        }
        if (removed) AudioManager.Instance.PlaySound(sound);
        return removed;
    }
}
