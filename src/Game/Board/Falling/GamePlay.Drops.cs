using Cubegrove.Game.Player;
namespace Cubegrove.Game.Board;

/// <summary>What comes into the board: pieces that wait above it, the level's table of drops, and now and then something that the goals need.</summary>
partial class GamePlay
{
    /// <summary>For one goal at a time; and on the whole board, for each cube there.</summary>
    const int MostGoalDrops = 2;
    const float GoalDropsPerCube = .15f;
    const int BearLooks = 5;

    /// <summary>A first cube, for a table without any.</summary>
    static readonly DropEntry AnyCube = new() { itemType = EItemType.cube, color = EColorType.yellow, layers = 1 };

    /// <summary>One roll of the table. In the first moves of some levels only the first entries come.</summary>
    /// <param name="cubesOnly">Whoever wants a colour: other entries don't count.</param>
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

    /// <summary>All compasses point the same way.</summary>
    EDir CompassDirection()
    {
        foreach (var piece in pieces)
            if (piece.type == EItemType.compass && IsWithin(piece, includeCovered: true, includeChained: false)) return piece.direction;
        return EDir.up;
    }

    /// <summary>The lowest piece that waits above this path.</summary>
    BoardPieceInfo? TakePresetDrop(int path)
    {
        var last = status.presetDrops.FindLastIndex(piece => piece.pathIndex == path);
        if (last < 0) return null;
        var piece = status.presetDrops[last];
        status.presetDrops.RemoveAt(last);
        return piece;
    }

    /// <summary>Some new cubes carry a bell, while something runs that collects them.</summary>
    static bool RollBellMark() =>
        mLevelInfo is { kind: LevelKind.normal } level && ICollectsBells.Any && level.index >= ProgressManager.Instance.currentLevelIndex && Dice.Game.Below(100) < 10;

    // ---- for the goals

    /// <summary>New pieces for goals that the table doesn't serve, if such fall and are not large. None while others wait above or below the board.</summary>
    public List<BoardPieceInfo> PickGoalDrops(int cubes, int queued)
    {
        var items = new List<BoardPieceInfo>();
        if (queued > 0 || status.reserveCells.Count > 0) return items;
        foreach (var goal in mTargetList)
        {
            var kind = PieceKinds.Of(goal.itemType);
            if (!kind.Has(PieceTraits.Falls) || kind.Size == 2 || IsInDropTable(goal.itemType)) continue;
            var there = FindPiecesOfType(goal.itemType, includeMoving: true, includeCovered: true, includeChained: false).Count;
            var wanted = Math.Min((int)(cubes * GoalDropsPerCube) - there, Math.Min(goal.required - goal.collected - there, MostGoalDrops));
            if (goal.itemType == EItemType.bear) wanted = Math.Min(wanted, status.bearCount - there);
            if (wanted < 1) continue;
            for (var left = Dice.Game.Below(wanted) + 1; left > 0; left--)
                if (MakeGoalDrop(goal) is { } item) items.Add(item);
        }
        return items;
    }

    bool IsInDropTable(EItemType type) => mDropList.Exists(entry => entry.itemType == type);

    /// <summary>None where such a goal is not served this way, or not now.</summary>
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
            case EItemType.nanGua or EItemType.paintedEggshell or EItemType.candy or EItemType.ufo or EItemType.horse or EItemType.movingPig: break;
            case EItemType.magicPotion: item.color = goal.color == EColorType.autoMax ? PickColour() : EColorType.none; break;
            case EItemType.compass: item.direction = CompassDirection(); break;
            case EItemType.penguin: item.openState = RandomOpenState(); break;
            default: return null;
        }
        return item;
    }
}
