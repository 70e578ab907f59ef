namespace Cubegrove.Game.Board;

/// <summary>Groups of neighbouring shelves and cement walls, which are removed together.</summary>
partial class GamePlay
{
    /// <summary>Cells that had a shelf or a cement wall when the level started. Elements draw joints to these neighbours.</summary>
    public readonly Grid<bool> shelfCellMap = new(), cementWallCellMap = new();

    readonly List<CubeGroup> shelfGroups = [], cementWallGroups = [];

    /// <summary>Called at the start and after curtains have opened, since covered pieces belong to no group.</summary>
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
            Gather(groups);
        }
    }

    /// <summary>Removes shelves whose parts all have only one layer left.</summary>
    void UpdateShelfGroups()
    {
        foreach (var group in shelfGroups)
        {
            if (!IsWorn(group)) continue;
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

    /// <summary>Returns true if all parts of a shelf are on the board and have only one layer left.</summary>
    bool IsWorn(CubeGroup shelves)
    {
        foreach (var index in shelves.members)
            if (pieces[index] is not { layers: < 2 }) return false;
        return shelves.members.Count > 0;
    }

    /// <summary>Starts a chain explosion that destroys all walls connected to the first broken one.</summary>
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
