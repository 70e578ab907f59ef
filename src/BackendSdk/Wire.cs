using System.Buffers;
using System.Buffers.Binary;
using System.Collections;
using System.Text;
namespace Cubegrove.BackendSdk;

/// <summary>
/// Encodes messages between game and server. They are written in MessagePack, and then every byte is scrambled. Numbers are
/// always written in full length, and texts and lists with the shortest possible header.
/// </summary>
public sealed class Wire
{
    /// <summary>Path prefix of all operations.</summary>
    public const string Root = "/vantrelServer/", ContentType = "application/x-msgpack";
    /// <summary>Maximum length of an answer.</summary>
    public const int MostBytes = 8 << 20;

    const byte ScrambleByte = 0x5c;

    readonly ArrayBufferWriter<byte> bytes = new();

    /// <summary>Several values that are written one after the other where a single one is expected, without a list header.</summary>
    public sealed record Loose(params object?[] Values);

    /// <summary>
    /// Encodes values one after the other, without a list around them. Supports numbers, texts, bools, lists, maps and null.
    /// </summary>
    public static byte[] Write(params ReadOnlySpan<object?> values)
    {
        var wire = new Wire();
        foreach (var value in values) wire.Write(value);
        return wire.bytes.WrittenSpan.ToArray();
    }

    /// <summary>Scrambles the bytes in place; a second call restores them.</summary>
    public static byte[] Scramble(byte[] bytes)
    {
        foreach (ref var one in bytes.AsSpan()) one ^= ScrambleByte;
        return bytes;
    }

    void Write(object? value)
    {
        switch (value)
        {
            case null: Add(0xc0); break;
            case bool yes: Add(yes ? (byte)0xc3 : (byte)0xc2); break;
            case int number:
                Add(0xd2);
                BinaryPrimitives.WriteInt32BigEndian(Next(4), number);
                break;
            case long number:
                Add(0xd3);
                BinaryPrimitives.WriteInt64BigEndian(Next(8), number);
                break;
            case string text:
                Head(Encoding.UTF8.GetByteCount(text), 0xa0, maxShort: 31, oneByte: 0xd9, twoBytes: 0xda);
                Encoding.UTF8.GetBytes(text, bytes);
                break;
            case Loose loose:
                foreach (var item in loose.Values) Write(item);
                break;
            case IDictionary map:
                Head(map.Count, 0x80, maxShort: 15, oneByte: null, twoBytes: 0xde);
                foreach (DictionaryEntry pair in map)
                {
                    Write(pair.Key);
                    Write(pair.Value);
                }
                break;
            case ICollection list:
                Head(list.Count, 0x90, maxShort: 15, oneByte: null, twoBytes: 0xdc);
                foreach (var item in list) Write(item);
                break;
            default: throw new ArgumentException($"A {value.GetType().Name} can't be sent.");
        }
    }

    /// <summary>Writes the header of a text, map or list: a code for the type, and the length.</summary>
    /// <param name="shortCode">Code to which a short length is added, so that the header is a single byte.</param>
    /// <param name="maxShort">Largest length that fits into this single byte.</param>
    /// <param name="oneByte">Code that is followed by a length of one byte; null if the type has none.</param>
    /// <param name="twoBytes">Code that is followed by a length of two bytes. The code above it is followed by one of four.</param>
    void Head(int length, byte shortCode, int maxShort, byte? oneByte, byte twoBytes)
    {
        if (length <= maxShort) Add((byte)(shortCode + length));
        else if (oneByte is { } kind && length <= byte.MaxValue)
        {
            Add(kind);
            Add((byte)length);
        }
        else if (length <= ushort.MaxValue)
        {
            Add(twoBytes);
            BinaryPrimitives.WriteUInt16BigEndian(Next(2), (ushort)length);
        }
        else
        {
            Add((byte)(twoBytes + 1));
            BinaryPrimitives.WriteInt32BigEndian(Next(4), length);
        }
    }

    void Add(byte one) => Next(1)[0] = one;

    Span<byte> Next(int count)
    {
        var span = bytes.GetSpan(count)[..count];
        bytes.Advance(count);
        return span;
    }
}
