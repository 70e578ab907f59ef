namespace Cubegrove.Game.Board;

/// <summary>Shuffles the free cubes if no group of cubes is left that can be tapped.</summary>
partial class GamePlay
{
    const int MaxShuffles = 10;

    /// <summary>Returns true if a group of at least two cubes can be tapped. One of them must have no layer over it.</summary>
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
    /// Shuffles at most once per move. Tries several arrangements until one allows a move, and shows only the last one.
    /// </summary>
    void ShuffleBoard()
    {
        if (status.lastShuffleMove == status.movesUsed) return;
        if (status.busyCount > 0 || status.settleHoldCount > 0 || !IsBoardSettled()) return;
        if (leader.IsPlacingBoosters || BalloonsFly || BallsFly || RocketBoxLaunches) return;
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

        LockInputFor(1.2f);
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
