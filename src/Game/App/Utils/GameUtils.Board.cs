using Cubegrove.Game.Board;
namespace Cubegrove.Game.App;

/// <summary>Helper methods for pieces and goals of the board.</summary>
public static partial class GameUtils
{
    /// <summary>Returns the type with this name, or autoMax if there is none.</summary>
    public static EItemType ParseItemType(string name)
    {
        var type = PieceNames.ItemType(name);
        if (type == EItemType.autoMax && RunningGame.Current.IsInsideEditor) Log.Error($"仅在编辑器上输出，物品类型异常：{name}");
        return type;
    }

    /// <summary>Returns the colour with this name, or autoMax if there is none.</summary>
    public static EColorType ParseColorType(string name) => PieceNames.ColorType(name);

    public static EDir ParseDir(string name) => PieceNames.Find<EDir>(name) ?? EDir.none;

    public static EOpenStatus ParseOpenStatus(string name) => PieceNames.Find<EOpenStatus>(name) ?? EOpenStatus.none;

    public static ERocketType ParseRocketType(string name) =>
        name == nameof(ERocketType.vertical) ? ERocketType.vertical : ERocketType.horizontal;

    /// <summary>Creates a piece with the initial values that <see cref="PieceKinds"/> defines for its type.</summary>
    public static BoardPieceInfo NewItemData(EItemType type)
    {
        var kind = PieceKinds.Of(type);
        var piece = new BoardPieceInfo
        {
            type = type,
            size = kind.Size,
            layers = kind.Layers,
            score = kind.Score,
            hitGuardFrames = kind.HitGuard,
            hitMode = kind.HitMode,
            scoreMode = kind.ScoreMode,
            destroyObjectOnRemove = !kind.RemovesItself,
            infectable = kind.Has(PieceTraits.Infectable),
            canBeReplaced = kind.Has(PieceTraits.Swappable),
        };
        piece.Apply(kind.Traits);
        piece.ColoursLeft?.AddRange(kind.Colours);
        return piece;
    }

    /// <summary>Returns the name of a goal's picture, or an empty string if there is none.</summary>
    public static string GetTargetSpriteName(EItemType type, EColorType colour) => type switch
    {
        EItemType.cube => colour.IsCubeColour ? $"zvq_cube_{colour}" : "",
        _ when colour == EColorType.autoMax => PieceKinds.Of(type).IconOfAnyColour ?? PieceKinds.Of(type).Icon,
        _ => PieceKinds.Of(type).Icon,
    };

    /// <summary>Returns the name of a teleport's picture. Only the first nine pairs have one.</summary>
    public static string GetTeleportSpriteName(TeleportMark mark) =>
        mark > TeleportMark.out_9 ? "" : GetTeleportRole(mark) switch
        {
            TeleportKind.tpIn => $"tpIn_{((int)mark + 1) / 2}",
            TeleportKind.tpOut => $"tpOut_{(int)mark / 2}",
            _ => "",
        };

    public static TeleportKind GetTeleportRole(TeleportMark mark) => LevelCheck.KindOf(mark);

    /// <summary>Returns the cell of the exit that belongs to a teleport's entry, or (0, 0) if there is none.</summary>
    public static GridPoint FindTeleportExit(List<LevelCellData> cells, TeleportMark entry) =>
        GetTeleportRole(entry) == TeleportKind.tpIn && cells.Find(cell => cell.teleportMark == entry + 1) is { } exit
            ? new(exit.x, exit.y)
            : default;

    /// <summary>Shares of the full score that a player needs for the first, second and third star.</summary>
    public static readonly float[] StarRatios = [.32f, .71f, .99f];

    /// <summary>Returns the number of stars for a score, given as a share of the full score.</summary>
    public static int StarsFromRatio(float ratio)
    {
        var stars = 0;
        while (stars < StarRatios.Length && ratio >= StarRatios[stars]) stars++;
        return stars;
    }
}
