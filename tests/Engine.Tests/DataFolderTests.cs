using System.Text;
namespace Cubegrove.Engine.Tests;

public sealed class DataFolderTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void Replace_writes_the_whole_file_anew()
    {
        DataFolder files = new(folder.FullName + Path.DirectorySeparatorChar);
        Assert.Null(files.Read("ranks/7.txt"));

        files.Replace("ranks/7.txt", "a long first text"u8);
        files.Replace("ranks/7.txt", "short"u8);
        Assert.Equal("short", Encoding.UTF8.GetString(files.Read("ranks/7.txt")!));
        Assert.Single(folder.GetFiles("*", SearchOption.AllDirectories));

        files.Delete("ranks/7.txt");
        files.Delete("ranks/7.txt");
        Assert.False(files.Has("ranks/7.txt"));
    }

    [Theory]
    [InlineData("../other.txt")]
    [InlineData("ranks/../../other.txt")]
    [InlineData("")]
    public void A_file_name_cannot_lead_out_of_the_folder(string name)
    {
        DataFolder files = new(Path.Combine(folder.FullName, "files"));

        Assert.Throws<ArgumentException>(() => files.Replace(name, "x"u8));
        Assert.Throws<ArgumentException>(() => files.Read(name));
    }
}
