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
    public void Values_have_their_bytes_and_come_back()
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

        Assert.Equal("FEFFFFFF" + "0000803F" + "0200C3A9" + "C8" + "DCFE" + "0100000000000080" + "FFFFFFFF" + "0000", Convert.ToHexString(written.ToArray()));

        var read = Reading(written.ToArray());
        Assert.True(read.ReadInt(out var number) && read.ReadFloat(out var part) && read.ReadString(out var text) && (number, part, text) == (-2, 1, "é"));
        Assert.True(read.ReadByte(out var small) && read.ReadUShort(out var middle) && (small, middle) == (200, 0xfedc));
        Assert.True(read.ReadInt64(out var large) && read.ReadUInt(out var positive) && (large, positive) == (long.MinValue + 1, uint.MaxValue));
        Assert.True(read.ReadString(out text) && text == "" && read.position == read.length);
    }

    [Fact]
    public void A_read_past_the_end_fails_and_leaves_the_rest()
    {
        var buffer = Reading(7, 0, 0);

        Assert.False(buffer.ReadInt(out var number));
        Assert.Equal((0, 0, "ReadInt error"), (number, buffer.position, Assert.Single(errors)));
        Assert.True(buffer.ReadByte(out var small) && small == 7);
    }

    [Theory]
    [InlineData("05006162", 2, "ReadString error 2")]
    [InlineData("05", 0, "ReadUShort error, ReadString error 1")]
    public void A_text_that_is_cut_off_is_empty(string bytes, int position, string told)
    {
        var buffer = Reading(Convert.FromHexString(bytes));

        Assert.False(buffer.ReadString(out var text));
        Assert.Equal(("", position, told), (text, buffer.position, string.Join(", ", errors)));
    }

    [Fact]
    public void What_does_not_fit_is_not_written()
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
