using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
namespace Cubegrove.Game.App;

/// <summary>
/// Reads and writes the game's binary files: little-endian numbers, and texts in UTF-8 after their length in bytes.
/// A failed read sets the value to 0 or an empty text, returns false and passes a message to the given callback, or to the console.
/// </summary>
public sealed class ByteBuffer(Action<string>? onError = null)
{
    readonly Action<string> onError = onError ?? Console.WriteLine;

    public byte[] bytes = [];
    /// <summary>End of the data, where the next write begins.</summary>
    public int length;
    /// <summary>Position of the next read.</summary>
    public int position;

    /// <summary>Begins to read from an array, which is not copied.</summary>
    public void InitRead(byte[] source) => (bytes, length, position) = (source, source.Length, 0);

    /// <summary>Begins to write into a buffer of fixed size.</summary>
    public void InitWrite(int capacity) => (bytes, length, position) = (new byte[capacity], 0, 0);

    public void WriteByte(byte value) => Write(value);
    public void WriteInt(int value) => Write(value);
    public void WriteUShort(ushort value) => Write(value);
    public void WriteInt64(long value) => Write(value);
    public void WriteFloat(float value) => Write(BitConverter.SingleToInt32Bits(value));

    /// <summary>Writes a text of up to 65,535 bytes in UTF-8. A longer one throws an exception and writes nothing.</summary>
    public void WriteString(string text)
    {
        var size = Encoding.UTF8.GetByteCount(text);
        if (size > ushort.MaxValue)
            throw new ArgumentException($"A text of {size} bytes is too long: {ushort.MaxValue} fit.", nameof(text));
        var place = Reserve(sizeof(ushort) + size);
        BinaryPrimitives.WriteUInt16LittleEndian(place, (ushort)size);
        Encoding.UTF8.GetBytes(text, place[sizeof(ushort)..]);
    }

    void Write<T>(T value) where T : unmanaged, IBinaryInteger<T> => value.WriteLittleEndian(Reserve(Unsafe.SizeOf<T>()));

    /// <summary>Returns the next bytes to write to. Throws if the buffer is too small.</summary>
    Span<byte> Reserve(int size)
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
        var isUnsigned = !T.IsNegative(T.AllBitsSet);        // in a signed type these bits are -1
        value = T.ReadLittleEndian(bytes.AsSpan(position, size), isUnsigned);
        position += size;
        return true;
    }

    bool Fail(string error)
    {
        onError(error);
        return false;
    }

    public byte[] ToArray() => bytes[..length];
}
