namespace Cubegrove.Game.Board;

/// <summary>Marks of cells with a teleport. A piece that falls into an entry, such as in_1, comes out of out_1.</summary>
public enum TeleportMark : byte
{
    none,
    in_1, out_1, in_2, out_2, in_3, out_3, in_4, out_4, in_5, out_5,
    in_6, out_6, in_7, out_7, in_8, out_8, in_9, out_9, in_10, out_10,
    in_11, out_11, in_12, out_12, in_13, out_13, in_14, out_14, in_15, out_15,
}

public enum TeleportKind { none, tpIn, tpOut }
