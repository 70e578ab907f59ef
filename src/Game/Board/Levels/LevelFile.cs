using System.Text;
using Cubegrove.Game.App;
namespace Cubegrove.Game.Board;

/// <summary>Reads and writes the binary format of levels.</summary>
public static class LevelFile
{
    /// <summary>Number that is added to each byte of a stored level or guide file.</summary>
    public const byte Shift = 0x35;

    const int CellSize = 44, CurtainsHead = 11, CurtainsGoalSize = 9;

    /// <exception cref="LevelException">The file is incomplete or contains invalid values.</exception>
    public static LevelData Read(byte[] stored)
    {
        var file = new FieldReader(stored);
        var level = new LevelData
        {
            label = file.Text(),
            cells = file.List(CellSize, ReadCell),
            goalsText = file.Text(),
            dropText = file.Text(),
            moves = file.Int(),
            score1 = file.Int(),
            score2 = file.Int(),
            score3 = file.Int(),
            warmUpMoves = file.Int(),
            reserved = file.Int(),
            curtains = file.List(CurtainsHead, ReadCurtains),
        };
        LevelCheck.EnsureValid(level);
        return level;
    }

    static LevelCellData ReadCell(FieldReader file)
    {
        var cell = new LevelCellData
        {
            x = file.Int(),
            y = file.Int(),
            visible = file.Byte(),
            bubble = file.Byte(),
            cage = file.Byte(),
            itemType = (EItemType)file.Int(),
            color = (EColorType)file.Byte(),
            layers = file.Byte(),
            size = file.Byte(),
            direction = (EDir)file.Byte(),
            openState = (EOpenStatus)file.Byte(),
            counter = file.Byte(),
            rocketType = (ERocketType)file.Byte(),
            teleportMark = (TeleportMark)file.Byte(),
            chains = file.Byte(),
            grass = file.Int(),
            chainNet = file.Int(),
        };
        for (var i = 0; i < 3; i++) file.Int();              // reserved

        // some files contain obsolete values
        if (cell.itemType == EItemType.metalBox) cell.layers = 1;
        if (cell.itemType == EItemType.paint_box) cell.layers = 5;
        if (cell.itemType == EItemType.smallChicken) cell.itemType = EItemType.cakeBox;
        return cell;
    }

    static SubGoalGroupRecord ReadCurtains(FieldReader file)
    {
        var curtains = new SubGoalGroupRecord { x = file.Int(), y = file.Int(), width = file.Byte(), height = file.Byte() };
        for (var left = file.Byte(); left > 0; left--)
        {
            var goal = new LevelTarget { itemType = (EItemType)file.Int(), color = (EColorType)file.Byte(), required = file.Int() };
            if (goal.itemType != EItemType.none && goal.required > 0) curtains.goals.Add(goal);
        }
        return curtains;
    }

    public static byte[] Write(LevelData level)
    {
        var file = new ByteBuffer();
        file.InitWrite(SizeOf(level));
        file.WriteString(level.label);
        file.WriteInt(level.cells.Count);
        foreach (var cell in level.cells) Write(file, cell);
        file.WriteString(level.goalsText);
        file.WriteString(level.dropText);
        int[] numbers = [level.moves, level.score1, level.score2, level.score3, level.warmUpMoves, level.reserved];
        foreach (var number in numbers) file.WriteInt(number);
        file.WriteInt(level.curtains.Count);
        foreach (var curtains in level.curtains) Write(file, curtains);
        return Encode(file.ToArray());
    }

    static void Write(ByteBuffer file, LevelCellData cell)
    {
        file.WriteInt(cell.x);
        file.WriteInt(cell.y);
        file.WriteByte(cell.visible);
        file.WriteByte(cell.bubble);
        file.WriteByte(cell.cage);
        file.WriteInt((int)cell.itemType);
        file.WriteByte((byte)cell.color);
        file.WriteByte(cell.layers);
        file.WriteByte(cell.size);
        file.WriteByte((byte)cell.direction);
        file.WriteByte((byte)cell.openState);
        file.WriteByte(cell.counter);
        file.WriteByte((byte)cell.rocketType);
        file.WriteByte((byte)cell.teleportMark);
        file.WriteByte(cell.chains);
        file.WriteInt(cell.grass);
        file.WriteInt(cell.chainNet);
        for (var i = 0; i < 3; i++) file.WriteInt(0);
    }

    static void Write(ByteBuffer file, SubGoalGroupRecord curtains)
    {
        file.WriteInt(curtains.x);
        file.WriteInt(curtains.y);
        file.WriteByte((byte)curtains.width);
        file.WriteByte((byte)curtains.height);
        file.WriteByte((byte)curtains.goals.Count);
        foreach (var goal in curtains.goals)
        {
            file.WriteInt((int)goal.itemType);
            file.WriteByte((byte)goal.color);
            file.WriteInt(goal.required);
        }
    }

    static int SizeOf(LevelData level) =>
        3 * sizeof(ushort) + 8 * sizeof(int)
        + Encoding.UTF8.GetByteCount(level.label)
        + Encoding.UTF8.GetByteCount(level.goalsText)
        + Encoding.UTF8.GetByteCount(level.dropText)
        + level.cells.Count * CellSize
        + level.curtains.Sum(curtains => CurtainsHead + curtains.goals.Count * CurtainsGoalSize);

    /// <summary>Encodes the content of a level or guide file for storage.</summary>
    public static byte[] Encode(byte[] plain) => Array.ConvertAll(plain, value => (byte)(value + Shift));
    /// <summary>Decodes a stored level or guide file.</summary>
    public static byte[] Decode(byte[] stored) => Array.ConvertAll(stored, value => (byte)(value - Shift));
}
