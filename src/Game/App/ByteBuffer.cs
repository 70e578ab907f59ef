using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
namespace Cubegrove.Game.App;

/// <summary>
/// Reads and writes the game's binary files: numbers with the low byte first, texts in UTF-8 after their length.
/// A read that fails gives 0 or an empty text, says no, and tells a line to whoever was given for it, else to the console.
/// </summary>
public sealed class ByteBuffer(Action<string>? failed = null)
{
    readonly Action<string> failed = failed ?? Console.WriteLine;

    public byte[] bytes = [];
    /// <summary>Where the data ends, and the next write begins.</summary>
    public int length;
    /// <summary>Where the next read begins.</summary>
    public int position;

    /// <summary>Reads from this array itself, not from a copy.</summary>
    public void InitRead(byte[] source) => (bytes, length, position) = (source, source.Length, 0);

    /// <summary>Room for so many bytes; it never grows.</summary>
    public void InitWrite(int capacity) => (bytes, length, position) = (new byte[capacity], 0, 0);

    public void WriteByte(byte value) => Write(value);
    public void WriteInt(int value) => Write(value);
    public void WriteUShort(ushort value) => Write(value);
    public void WriteInt64(long value) => Write(value);
    public void WriteFloat(float value) => Write(BitConverter.SingleToInt32Bits(value));

    /// <summary>Up to 65,535 bytes of UTF-8. It is written whole or not at all.</summary>
    public void WriteString(string text)
    {
        var size = Encoding.UTF8.GetByteCount(text);
        if (size > ushort.MaxValue) throw new ArgumentException($"A text of {size} bytes is too long: {ushort.MaxValue} fit.", nameof(text));
        var place = Claim(sizeof(ushort) + size);
        BinaryPrimitives.WriteUInt16LittleEndian(place, (ushort)size);
        Encoding.UTF8.GetBytes(text, place[sizeof(ushort)..]);
    }

    void Write<T>(T value) where T : unmanaged, IBinaryInteger<T> => value.WriteLittleEndian(Claim(Unsafe.SizeOf<T>()));

    Span<byte> Claim(int size)
    {
        var place = bytes.AsSpan(length, size);
        length += size;
        return place;
    }

    public bool ReadByte(out byte value) => Read(out value, "ReadByte error");
    public bool ReadInt(out int value) => Read(out value, "ReadInt error");
    public bool ReadUShort(out ushort value) => Read(out value, "ReadUShort error");
    public bool ReadUInt(out uint value) => Read(out value, "ReadUInt error");
    public bool ReadInt64(out long value) => Read(out value, "ReadInt64 error");

    public bool ReadFloat(out float value)
    {
        var read = Read(out int bits, "ReadFloat error");
        value = BitConverter.Int32BitsToSingle(bits);
        return read;
    }

    public bool ReadString(out string text)
    {
        text = "";
        if (!ReadUShort(out var size)) return Fail("ReadString error 1");
        if (size > length - position) return Fail("ReadString error 2");
        text = Encoding.UTF8.GetString(bytes, position, size);
        position += size;
        return true;
    }

    bool Read<T>(out T value, string error) where T : unmanaged, IBinaryInteger<T>
    {
        value = default;
        var size = Unsafe.SizeOf<T>();
        if (size > length - position) return Fail(error);
        value = T.ReadLittleEndian(bytes.AsSpan(position, size), isUnsigned: !T.IsNegative(T.AllBitsSet));
        position += size;
        return true;
    }

    bool Fail(string error)
    {
        failed(error);
        return false;
    }

    public byte[] ToArray() => bytes[..length];
}
