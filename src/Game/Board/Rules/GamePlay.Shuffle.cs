namespace Cubegrove.Game.Board;

/// <summary>Shuffles the free cubes if no group of cubes can be tapped.</summary>
partial class GamePlay
{
    const int MaxShuffles = 10;

    /// <summary>Returns true if there is a group of two or more cubes, and at least one of them isn't under a layer.</summary>
    bool HasCubeMove()
    {
        foreach (var group in shuffleGroups)
        {
            if (group.members.Count < 2) continue;
            foreach (var index in group.members)
                if (cellGrid[pieces[index]!.Place]!.TopLayer == EItemType.none) return true;
        }
        return false;
    }

    /// <summary>
    /// Shuffles the board if necessary, but only once until the next move, or until a booster removes something. Rearranges the cubes until
    /// a move is possible, and animates only the result.
    /// </summary>
    void ShuffleBoard()
    {
        if (status.lastShuffleMove == status.movesUsed || levelFlow.IsPlacingBoosters) return;
        FindCubeGroups();
        if (HasCubeMove()) return;

        status.lastShuffleMove = status.movesUsed;
        var cubes = FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered: false, includeChained: false);
        var attempts = 0;
        do
        {
            Rearrange(cubes);
            FindCubeGroups();
        }
        while (++attempts < MaxShuffles && !HasCubeMove());
        if (attempts > 1) Log.InEditor($"仅在编辑器上输出，洗牌，重复次数：{attempts}");
        if (!HasCubeMove()) Log.InEditor($"仅在编辑器上输出，洗牌失败：{attempts}");

        PauseFor(1.2f);
        foreach (var cube in cubes) ElementOf(cube)?.ShuffleToCell();
    }

    /// <summary>Distributes the cubes at random over the cells that they occupy.</summary>
    void Rearrange(List<BoardPieceInfo> cubes)
    {
        List<GridPoint> places = [.. cubes.Select(static cube => cube.Place)];
        Dice.Game.Shuffle(places);
        for (var i = 0; i < cubes.Count; i++) MoveInto(cubes[i], places[i]);
    }
}
