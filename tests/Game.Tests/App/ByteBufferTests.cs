namespace Cubegrove.Game.Tests.App;

public class ByteBufferTests
{
    readonly List<string> errors = [];

    ByteBuffer Reading(params byte[] bytes)
    {
        var buffer = new ByteBuffer(errors.Add);
        buffer.InitRead(bytes);
        return buffer;
    }

    static ByteBuffer Writing(int capacity)
    {
        var buffer = new ByteBuffer();
        buffer.InitWrite(capacity);
        return buffer;
    }

    [Fact]
    public void Written_values_have_the_expected_bytes_and_are_read_back()
    {
        var written = Writing(100);
        written.WriteInt(-2);
        written.WriteFloat(1);
        written.WriteString("é");
        written.WriteByte(200);
        written.WriteUShort(0xfedc);
        written.WriteInt64(long.MinValue + 1);
        written.WriteInt(-1);
        written.WriteString("");

        Assert.Equal(
            "FEFFFFFF" + "0000803F" + "0200C3A9" + "C8" + "DCFE" + "0100000000000080" + "FFFFFFFF" + "0000",
            Convert.ToHexString(written.ToArray()));

        var read = Reading(written.ToArray());
        Assert.True(read.ReadInt(out var number));
        Assert.True(read.ReadFloat(out var part));
        Assert.True(read.ReadString(out var text));
        Assert.Equal((-2, 1, "é"), (number, part, text));
        Assert.True(read.ReadByte(out var small) && read.ReadUShort(out var middle) && (small, middle) == (200, 0xfedc));
        Assert.True(read.ReadInt64(out var large));
        Assert.True(read.ReadUInt(out var positive));
        Assert.Equal((long.MinValue + 1, uint.MaxValue), (large, positive));
        Assert.True(read.ReadString(out text) && text == "" && read.position == read.length);
    }

    [Fact]
    public void Reading_past_the_end_fails_and_keeps_the_position()
    {
        var buffer = Reading(7, 0, 0);

        Assert.False(buffer.ReadInt(out var number));
        Assert.Equal((0, 0, "ReadInt error"), (number, buffer.position, Assert.Single(errors)));
        Assert.True(buffer.ReadByte(out var small) && small == 7);
    }

    [Theory]
    [InlineData("05006162", 2, "ReadString error 2")]
    [InlineData("05", 0, "ReadUShort error, ReadString error 1")]
    public void A_truncated_string_is_read_as_empty(string bytes, int position, string told)
    {
        var buffer = Reading(Convert.FromHexString(bytes));

        Assert.False(buffer.ReadString(out var text));
        Assert.Equal(("", position, told), (text, buffer.position, string.Join(", ", errors)));
    }

    [Fact]
    public void Writing_more_than_fits_throws_and_writes_nothing()
    {
        var buffer = Writing(70_000);
        buffer.WriteString(new('a', 65_535));
        Assert.Throws<ArgumentException>(() => buffer.WriteString(new string('a', 65_534) + "é"));
        Assert.Equal(65_537, buffer.length);

        var full = Writing(5);
        full.WriteInt(1);
        Assert.ThrowsAny<ArgumentException>(() => full.WriteString("a"));
        Assert.ThrowsAny<ArgumentException>(() => full.WriteInt(1));
        Assert.Equal("01000000", Convert.ToHexString(full.ToArray()));
    }
}
