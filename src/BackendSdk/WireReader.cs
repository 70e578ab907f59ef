using System.Buffers.Binary;
using System.Text;
namespace Cubegrove.BackendSdk;

/// <summary>
/// Decodes messages written by <see cref="Wire"/>, including the other number formats of MessagePack. Throws an
/// <see cref="InvalidDataException"/> if the data is invalid. No memory is reserved for the length that a list claims to have,
/// because an invalid message could claim billions of items.
/// </summary>
public sealed class WireReader(byte[] bytes)
{
    /// <summary>Largest depth of lists in lists. Deeper ones could cause a stack overflow.</summary>
    const int MostDepth = 8;

    int at;

    public bool IsAtEnd => at == bytes.Length;

    public int Int() =>
        Long() is >= int.MinValue and <= int.MaxValue and var number ? (int)number
            : throw new InvalidDataException("A number is too large.");

    public long Long() => Next() switch
    {
        <= 0x7f and var small => small,
        >= 0xe0 and var negative => (sbyte)negative,
        0xcc => Next(),
        0xcd => BinaryPrimitives.ReadUInt16BigEndian(Next(2)),
        0xce => BinaryPrimitives.ReadUInt32BigEndian(Next(4)),
        0xcf when BinaryPrimitives.ReadUInt64BigEndian(Next(8)) is <= long.MaxValue and var large => (long)large,
        0xd0 => (sbyte)Next(),
        0xd1 => BinaryPrimitives.ReadInt16BigEndian(Next(2)),
        0xd2 => BinaryPrimitives.ReadInt32BigEndian(Next(4)),
        0xd3 => BinaryPrimitives.ReadInt64BigEndian(Next(8)),
        var other => throw Unexpected(other, "a number"),
    };

    public bool Bool() => Next() switch
    {
        0xc2 => false,
        0xc3 => true,
        var other => throw Unexpected(other, "yes or no"),
    };

    /// <summary>Reads a text or null.</summary>
    public string? Text() => Next() switch
    {
        0xc0 => null,
        >= 0xa0 and <= 0xbf and var head => Text(head - 0xa0),
        0xd9 => Text(Next()),
        0xda => Text(BinaryPrimitives.ReadUInt16BigEndian(Next(2))),
        0xdb => Text(BinaryPrimitives.ReadUInt32BigEndian(Next(4))),
        var other => throw Unexpected(other, "a text"),
    };

    string Text(long length) => Encoding.UTF8.GetString(Next(length));

    /// <summary>Reads the header of a list and returns its number of items.</summary>
    public long List() => Head(0x90, 0xdc, "a list");
    /// <summary>Reads the header of a map and returns its number of pairs.</summary>
    public long Map() => Head(0x80, 0xde, "a map");

    public List<T> List<T>(Func<T> read) => Items(List(), read);

    static List<T> Items<T>(long count, Func<T> read)
    {
        var list = new List<T>();
        for (; count > 0; count--) list.Add(read());
        return list;
    }

    /// <summary>Reads a map of texts and keeps its order. If a key occurs twice, the later value counts.</summary>
    public OrderedDictionary<string, string> Texts()
    {
        var map = new OrderedDictionary<string, string>();
        for (var left = Map(); left > 0; left--) map[Text() ?? throw new InvalidDataException("A key is missing.")] = Text() ?? "";
        return map;
    }

    /// <summary>Skips a null value; returns false if the next value is not null.</summary>
    public bool TrySkipNull()
    {
        if (IsAtEnd) throw new InvalidDataException("The message ends too early.");
        if (bytes[at] != 0xc0) return false;
        at++;
        return true;
    }

    /// <summary>
    /// Reads a value of any type: text, int or long as it was sent, bool, null, or a list of such values. A map becomes a
    /// list of alternating keys and values.
    /// </summary>
    public object? Any(int depth = 0)
    {
        if (TrySkipNull()) return null;
        if (depth == MostDepth) throw new InvalidDataException("Too many lists lie within each other.");
        return bytes[at] switch
        {
            >= 0xa0 and <= 0xbf or 0xd9 or 0xda or 0xdb => Text(),
            >= 0x90 and <= 0x9f or 0xdc or 0xdd => List(() => Any(depth + 1)),
            >= 0x80 and <= 0x8f or 0xde or 0xdf => Items(2 * Map(), () => Any(depth + 1)),
            0xc2 or 0xc3 => Bool(),
            0xd2 => Int(),
            _ => Long(),
        };
    }

    long Head(byte shortCode, byte twoBytes, string expected)
    {
        var head = Next();
        return head >= shortCode && head <= shortCode + 15 ? head - shortCode
            : head == twoBytes ? BinaryPrimitives.ReadUInt16BigEndian(Next(2))
            : head == twoBytes + 1 ? BinaryPrimitives.ReadUInt32BigEndian(Next(4))
            : throw Unexpected(head, expected);
    }

    byte Next() => Next(1)[0];

    ReadOnlySpan<byte> Next(long count)
    {
        if (count > bytes.Length - at) throw new InvalidDataException("The message ends too early.");
        at += (int)count;
        return bytes.AsSpan(at - (int)count, (int)count);
    }

    static InvalidDataException Unexpected(byte head, string expected) => new($"0x{head:x2} is not {expected}.");
}
