namespace Cubegrove.Engine.Tests;

/// <summary>A damaged or missing asset file must not prevent the start.</summary>
public sealed class DamagedAssetTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly TestGame game = TestGame.Start();

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("effects/board.txt")]
    [InlineData("sounds/sounds.txt")]
    [InlineData("art/rigs.txt")]
    [InlineData("texts/LanguageInfo_2010.txt")]
    [InlineData("fonts/Inter-Bold.ttf")]
    public void A_damaged_or_missing_asset_file_does_not_affect_the_others(string damaged)
    {
        foreach (var part in (string[])["art/atlas.txt", "art/rigs.txt", "effects", "fonts", "sounds/sounds.txt", "texts"]) Copy(part);
        var file = Path.Combine(folder, damaged);
        var bytes = File.ReadAllBytes(file);
        bytes.AsSpan(bytes.Length / 3, 999).Fill(0xee);

        File.WriteAllBytes(file, damaged.EndsWith(".ttf") ? [] : bytes);
        Assert.True(new Assets(folder).Pictures.Has("ui/close"));
        File.Delete(file);
        Assert.True(new Assets(folder).Pictures.Has("ui/close"));
    }

    void Copy(string part)
    {
        var from = Path.Combine(TestGame.AssetFolder, part);
        foreach (var file in Directory.Exists(from) ? Directory.GetFiles(from) : [from])
        {
            var to = Path.Combine(folder, Path.GetRelativePath(TestGame.AssetFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to);
        }
    }
}
