namespace Cubegrove.Game.Board;

/// <summary>A board at rest without two cubes to tap: the free cubes change places until there are some.</summary>
partial class GamePlay
{
    const int MostShuffles = 10;

    /// <summary>Chained cubes go with their group, but one of it has to be free for the tap.</summary>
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

    /// <summary>At most once in a move. Only the last arrangement is seen.</summary>
    void ShuffleBoard()
    {
        if (status.busyCount > 0 || status.settleHoldCount > 0 || status.lastShuffleMove == status.movesUsed || !IsBoardSettled()) return;
        if (StartBoostersWait || BalloonsFly || BallsFly || RocketBoxLaunches) return;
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
        while (++attempts < MostShuffles && !HasCubeMove());
        if (attempts > 1) Log.InEditor($"仅在编辑器上输出，洗牌，重复次数：{attempts}");
        if (!HasCubeMove()) Log.InEditor($"仅在编辑器上输出，洗牌失败：{attempts}");

        LockInputFor(1.2f);
        foreach (var cube in cubes) ElementOf(cube)?.ShuffleToCell();
    }

    /// <summary>Each of them gets the place of one of them.</summary>
    void Rearrange(List<BoardPieceInfo> cubes)
    {
        List<GridPoint> places = [.. cubes.Select(static cube => cube.Place)];
        Dice.Game.Shuffle(places);
        for (var i = 0; i < cubes.Count; i++) MoveInto(cubes[i], places[i]);
    }
}
