using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>
/// Selects the new pieces that refill the board. These are pieces that the level places above the board, random ones from the drop table of
/// the level, and sometimes items that a goal needs.
/// </summary>
partial class GamePlay
{
    /// <summary>Largest number of items that are added for a goal at a time.</summary>
    const int MaxGoalDrops = 2;
    /// <summary>Items are added for a goal only while the board has fewer of them than this share of its cubes.</summary>
    const float GoalDropsPerCube = .15f;
    /// <summary>Number of small bears in <see cref="CollectKind"/>.</summary>
    const int SmallBears = 5;

    /// <summary>Used if the drop table has no suitable entry.</summary>
    static readonly DropEntry DefaultDrop = new() { itemType = EItemType.cube, color = EColorType.yellow, layers = 1 };

    /// <summary>
    /// Returns a random entry of the drop table. In the first moves of some levels, only the first three entries are used.
    /// </summary>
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
        return DefaultDrop;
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

    /// <summary>
    /// Returns the direction for a new compass: that of another compass on the board, because all point in the same direction.
    /// </summary>
    EDir CompassDirection()
    {
        foreach (var piece in pieces)
            if (piece.type == EItemType.compass && IsIncluded(piece, includeCovered: true, includeChained: false)) return piece.direction;
        return EDir.up;
    }

    /// <summary>Removes the lowest piece that waits above a fall path, and returns it. Returns null if there is none.</summary>
    BoardPieceInfo? TakePresetDrop(int path)
    {
        var last = status.presetDrops.FindLastIndex(piece => piece.pathIndex == path);
        if (last < 0) return null;
        var piece = status.presetDrops[last];
        status.presetDrops.RemoveAt(last);
        return piece;
    }

    /// <summary>Decides at random whether a new cube carries a bell. Always false unless an event collects bells.</summary>
    static bool RollBellMark() =>
        mLevelInfo is { kind: LevelKind.normal } level
        && IBellCollector.Any
        && level.index >= ProgressManager.Instance.currentLevelIndex
        && Dice.Game.Below(100) < 10;

    // ---- items for the goals

    /// <summary>
    /// Returns new items for goals that the drop table doesn't supply. Returns none while pieces wait above or below the board, because
    /// these may be the missing items.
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
            var onBoard = FindPiecesOfType(goal.itemType, includeMoving: true, includeCovered: true, includeChained: false).Count;
            var missing = goal.required - goal.collected - onBoard;
            var wanted = Math.Min((int)(cubes * GoalDropsPerCube) - onBoard, Math.Min(missing, MaxGoalDrops));
            if (goal.itemType == EItemType.bear) wanted = Math.Min(wanted, status.bearCount - onBoard);
            if (wanted < 1) continue;
            for (var left = Dice.Game.Below(wanted) + 1; left > 0; left--)
                if (MakeGoalDrop(goal) is { } item) items.Add(item);
        }
        return items;
    }

    bool IsInDropTable(EItemType type) => mDropList.Exists(entry => entry.itemType == type);

    /// <summary>Creates an item for a goal. Returns null for kinds that are never added, or not at the moment.</summary>
    BoardPieceInfo? MakeGoalDrop(LevelTarget goal)
    {
        var item = GameUtils.NewItemData(goal.itemType);
        switch (goal.itemType)
        {
            case EItemType.balloon when !status.hasBalloonLaunchers:
                if (goal.color != EColorType.autoMax) break;
                item.color = status.balloonColors is { Count: > 0 } colours ? colours[Dice.Game.Below(colours.Count)] : PickColour();
                break;
            case EItemType.bear when !ItemsFly: item.direction = (EDir)Dice.Game.Below(SmallBears); break;     // selects the bear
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
