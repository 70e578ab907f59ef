namespace Cubegrove.Game.Board;

/// <summary>
/// Shelves and cement walls. Both consist of several pieces side by side. A shelf, which players see as a row of lamps, disappears as a
/// whole when each part was hit. If one part of a wall breaks, the rest breaks, too.
/// </summary>
partial class GamePlay
{
    /// <summary>Cells that had a shelf or a cement wall when the level started. The elements draw joints between them.</summary>
    public readonly Grid<bool> shelfCellMap = new(), cementWallCellMap = new();

    readonly List<CubeGroup> shelfGroups = [], cementWallGroups = [];

    /// <summary>
    /// Finds connected parts. Called at the start, and whenever parts are uncovered, since covered ones don't belong to a group.
    /// </summary>
    void FindWallGroups()
    {
        Find(EItemType.shelf, shelfGroups);
        Find(EItemType.cementWall, cementWallGroups);

        void Find(EItemType type, List<CubeGroup> groups)
        {
            foreach (var piece in pieces)
            {
                var isFreePart = piece.type == type && cellGrid[piece.Place] is null or { IsCovered: false, chains: 0 };
                piece.groupKind = isFreePart ? GroupCellKind.others : GroupCellKind.none;
            }
            CollectGroups(groups);
        }
    }

    /// <summary>Removes each shelf whose parts were all hit, so that they have only one layer left.</summary>
    void UpdateShelfGroups()
    {
        foreach (var group in shelfGroups)
        {
            if (!WereAllPartsHit(group)) continue;
            foreach (var index in group.members)
            {
                var shelf = pieces[index]!;
                DetachPiece(shelf)?.Destroy();
                PlayElementEffect(shelf, 0);
                CollectGoalItem(shelf);
                status.score += shelf.score;
            }
            AudioManager.Instance.PlaySound("sound_oven_destroy");
        }
    }

    /// <summary>Returns true if all parts have only one layer left. Returns false for a shelf that was removed.</summary>
    bool WereAllPartsHit(CubeGroup shelf)
    {
        foreach (var index in shelf.members)
            if (pieces[index] is not { layers: < 2 }) return false;
        return shelf.members.Count > 0;
    }

    /// <summary>Starts an explosion that runs from a broken part of a wall through all connected parts.</summary>
    void ExplodeWallGroup(int index, int x, int y)
    {
        var walls = new List<GridPoint>();
        foreach (var member in cementWallGroups.Find(group => group.members.Contains(index))?.members ?? [])
        {
            if (pieces[member] is not { exploded: false } wall) continue;
            wall.exploded = true;
            walls.Add(wall.Place);
        }
        if (walls.Count > 0) StartActivation(new ChainExplosionRunner(), x, y).Run(walls, new(x, y));
    }
}
