using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Tests;

public class FontTests
{
    /// <summary>An administrator can read every folder, so the test can only fail for other users.</summary>
    [Fact]
    public void A_font_folder_that_cannot_be_read_does_not_hide_the_other_fonts()
    {
        if (OperatingSystem.IsWindows()) return;
        bool CanWriteJapanese() => new Fonts(Path.Combine(TestGame.AssetFolder, "fonts")).CanWrite("ja");
        var (expected, usualHome) = (CanWriteJapanese(), Environment.GetEnvironmentVariable("HOME"));
        var home = Directory.CreateTempSubdirectory();
        var locked = home.CreateSubdirectory(".fonts/locked");
        locked.UnixFileMode = UnixFileMode.None;
        Environment.SetEnvironmentVariable("HOME", home.FullName);
        try { Assert.Equal(expected, CanWriteJapanese()); }
        finally
        {
            Environment.SetEnvironmentVariable("HOME", usualHome);
            locked.UnixFileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
            home.Delete(recursive: true);
        }
    }
}
