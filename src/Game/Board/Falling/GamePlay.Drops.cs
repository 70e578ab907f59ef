using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>
/// Selects new pieces for the board: pieces that wait above it, random ones from the drop table, and sometimes items that the goals need.
/// </summary>
partial class GamePlay
{
    /// <summary>Largest number of items that are added for a goal at once.</summary>
    const int MaxGoalDrops = 2;
    /// <summary>Largest number of such items on the board, per cube.</summary>
    const float GoalDropsPerCube = .15f;
    /// <summary>Number of pictures for bears.</summary>
    const int BearLooks = 5;

    /// <summary>Used if the drop table has no suitable entry.</summary>
    static readonly DropEntry AnyCube = new() { itemType = EItemType.cube, color = EColorType.yellow, layers = 1 };

    /// <summary>Returns a random entry of the drop table. Some levels use only the first three entries in their first moves.</summary>
    /// <param name="cubesOnly">True to pick only cubes, for callers that need a colour.</param>
    public DropEntry PickDropEntry(bool cubesOnly)
    {
        if (status.warmUpMoves > 0 && status.movesUsed <= status.warmUpMoves && mDropList.Count > 0)
        {
            var early = mDropList[Dice.Game.Below(Math.Min(3, mDropList.Count))];
            if (!cubesOnly || early.itemType == EItemType.cube) return early;
        }
        var roll = Dice.Game.Below((cubesOnly ? status.cubeDropWeightTotal : status.dropWeightTotal) + 1);
        foreach (var entry in mDropList)
            if (entry.weight >= roll && (!cubesOnly || entry.itemType == EItemType.cube)) return entry;
        return AnyCube;
    }

    EColorType PickColour() => PickDropEntry(cubesOnly: true).color;

    BoardPieceInfo MakeDrop()
    {
        var entry = PickDropEntry(cubesOnly: false);
        var piece = GameUtils.NewItemData(entry.itemType);
        (piece.color, piece.layers) = (entry.color, entry.layers);
        switch (entry.itemType)
        {
            case EItemType.cube: piece.hasBell = RollBellMark(); break;
            case EItemType.rocket: piece.rocketType = RandomRocket(); break;
            case EItemType.magicPotion: piece.color = PickColour(); break;
            case EItemType.compass: piece.direction = CompassDirection(); break;
            case EItemType.penguin or EItemType.mouse: piece.openState = RandomOpenState(); break;
        }
        if (piece.color == EColorType.autoMax) piece.color = PickColour();
        return piece;
    }

    static EOpenStatus RandomOpenState() => EOpenStatus.open + Dice.Game.Below(2);

    /// <summary>Returns the direction for a new compass: that of the others on the board, since all point the same way.</summary>
    EDir CompassDirection()
    {
        foreach (var piece in pieces)
            if (piece.type == EItemType.compass && IsWithin(piece, includeCovered: true, includeChained: false)) return piece.direction;
        return EDir.up;
    }

    /// <summary>Removes and returns the lowest piece that waits above a path, or null if there is none.</summary>
    BoardPieceInfo? TakePresetDrop(int path)
    {
        var last = status.presetDrops.FindLastIndex(piece => piece.pathIndex == path);
        if (last < 0) return null;
        var piece = status.presetDrops[last];
        status.presetDrops.RemoveAt(last);
        return piece;
    }

    /// <summary>Decides at random whether a new cube carries a bell. Only happens while an event collects bells.</summary>
    static bool RollBellMark() =>
        mLevelInfo is { kind: LevelKind.normal } level
        && IBellCollector.Any
        && level.index >= ProgressManager.Instance.currentLevelIndex
        && Dice.Game.Below(100) < 10;

    // ---- items for the goals

    /// <summary>
    /// Returns new items for goals whose kind can fall, isn't large, and isn't in the drop table. Returns none while the level still has
    /// pieces above or below the board.
    /// </summary>
    /// <param name="cubes">Number of cubes on the board, including new ones.</param>
    /// <param name="queued">Number of pieces that wait above the board.</param>
    public List<BoardPieceInfo> PickGoalDrops(int cubes, int queued)
    {
        var items = new List<BoardPieceInfo>();
        if (queued > 0 || status.reserveCells.Count > 0) return items;
        foreach (var goal in mTargetList)
        {
            var kind = PieceKinds.Of(goal.itemType);
            if (!kind.Has(PieceTraits.Falls) || kind.Size == 2 || IsInDropTable(goal.itemType)) continue;
            var there = FindPiecesOfType(goal.itemType, includeMoving: true, includeCovered: true, includeChained: false).Count;
            var missing = goal.required - goal.collected - there;
            var wanted = Math.Min((int)(cubes * GoalDropsPerCube) - there, Math.Min(missing, MaxGoalDrops));
            if (goal.itemType == EItemType.bear) wanted = Math.Min(wanted, status.bearCount - there);
            if (wanted < 1) continue;
            for (var left = Dice.Game.Below(wanted) + 1; left > 0; left--)
                if (MakeGoalDrop(goal) is { } item) items.Add(item);
        }
        return items;
    }

    bool IsInDropTable(EItemType type) => mDropList.Exists(entry => entry.itemType == type);

    /// <summary>Creates an item for a goal. Returns null for kinds that aren't supplied this way, or not at the moment.</summary>
    BoardPieceInfo? MakeGoalDrop(LevelTarget goal)
    {
        var item = GameUtils.NewItemData(goal.itemType);
        switch (goal.itemType)
        {
            case EItemType.balloon when !status.hasBalloonLaunchers:
                if (goal.color != EColorType.autoMax) break;
                item.color = status.balloonColors is { Count: > 0 } seen ? seen[Dice.Game.Below(seen.Count)] : PickColour();
                break;
            case EItemType.bear when !ItemsFly: item.direction = (EDir)Dice.Game.Below(BearLooks); break;
            case EItemType.helicopter when !ItemsFly: break;
            case EItemType.smallPig: item.layers = 2; break;
            case EItemType.nanGua or EItemType.paintedEggshell or EItemType.candy: break;
            case EItemType.ufo or EItemType.horse or EItemType.movingPig: break;
            case EItemType.magicPotion: item.color = goal.color == EColorType.autoMax ? PickColour() : EColorType.none; break;
            case EItemType.compass: item.direction = CompassDirection(); break;
            case EItemType.penguin: item.openState = RandomOpenState(); break;
            default: return null;
        }
        return item;
    }
}
