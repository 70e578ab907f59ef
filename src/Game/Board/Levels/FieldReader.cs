using Cubegrove.Game.App;
namespace Cubegrove.Game.Board;

/// <summary>Decodes a level or guide file and reads its fields. Throws a <see cref="LevelException"/> if a field is missing.</summary>
sealed class FieldReader
{
    readonly ByteBuffer buffer = new(error => throw new LevelException($"The file is cut off ({error})."));

    public FieldReader(byte[] stored) => buffer.InitRead(LevelFile.Decode(stored));

    public byte Byte()
    {
        buffer.ReadByte(out var value);
        return value;
    }

    public int Int()
    {
        buffer.ReadInt(out var value);
        return value;
    }

    public string Text()
    {
        buffer.ReadString(out var text);
        return text;
    }

    /// <summary>Reads a list: the number of records, and then the records.</summary>
    /// <param name="minSize">Smallest size of a record in bytes. It reveals numbers that are too large for the file.</param>
    public List<T> List<T>(int minSize, Func<FieldReader, T> read)
    {
        var count = Int();
        if (count < 0 || count > (buffer.length - buffer.position) / minSize)
            throw new LevelException($"The file can't hold {count} records.");
        var list = new List<T>(count);
        while (list.Count < count) list.Add(read(this));
        return list;
    }
}
