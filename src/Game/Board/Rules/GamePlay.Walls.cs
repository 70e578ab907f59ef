namespace Cubegrove.Game.Board;

/// <summary>Shelves and cement walls that touch are one thing: they go together.</summary>
partial class GamePlay
{
    /// <summary>Where the level began with one: joints between neighbours stay as they were built.</summary>
    public readonly Grid<bool> shelfCellMap = new(), cementWallCellMap = new();

    readonly List<CubeGroup> shelfGroups = [], cementWallGroups = [];

    /// <summary>At the start, and when curtains have opened: what they cover belongs to no group.</summary>
    void FindWallGroups()
    {
        Find(EItemType.shelf, shelfGroups);
        Find(EItemType.cementWall, cementWallGroups);

        void Find(EItemType type, List<CubeGroup> groups)
        {
            foreach (var piece in pieces)
                piece.groupKind = piece.type == type && cellGrid[piece.Place] is null or { IsCovered: false, chains: 0 } ? GroupCellKind.others : GroupCellKind.none;
            Gather(groups);
        }
    }

    /// <summary>A shelf whose parts are all worn down goes at once.</summary>
    void UpdateShelfGroups()
    {
        foreach (var group in shelfGroups)
        {
            if (!IsWorn(group)) continue;
            foreach (var index in group.members)
            {
                var shelf = pieces[index]!;
                TakeOff(shelf)?.Destroy();
                PlayElementEffect(shelf, 0);
                CollectGoalItem(shelf);
                status.score += shelf.score;
            }
            AudioManager.Instance.PlaySound("sound_oven_destroy");
        }
    }

    /// <summary>Yes, if all parts of the shelf are worn down, and it hasn't gone yet.</summary>
    bool IsWorn(CubeGroup shelves)
    {
        foreach (var index in shelves.members)
            if (pieces[index] is not { layers: < 2 }) return false;
        return shelves.members.Count > 0;
    }

    /// <summary>A wave runs from the first wall that broke through all that hang together with it.</summary>
    void ExplodeWallGroup(int index, int x, int y)
    {
        var walls = new List<GridPoint>();
        foreach (var member in cementWallGroups.Find(group => group.members.Contains(index))?.members ?? [])
        {
            if (pieces[member] is not { exploded: false } wall) continue;
            wall.exploded = true;
            walls.Add(wall.Place);
        }
        if (walls.Count > 0) Begin(new ChainExplosionRunner(), x, y).Run(walls, new(x, y));
    }
}
