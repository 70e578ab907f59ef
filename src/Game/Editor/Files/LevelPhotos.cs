using Cubegrove.Engine.Pictures;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Saves pictures of levels for designers.</summary>
static class LevelPhotos
{
    /// <summary>
    /// Saves a picture of a node as a PNG file, cut to the format 9:16. If this fails, shows the reason and returns false.
    /// </summary>
    public static bool Take(Node node, string folder, string name)
    {
        if (Photo.Of(node) is not { } picture) return true;
        try
        {
            var path = Directory.CreateDirectory(Path.Join(LevelFilePaths.GetProjectDir(), folder)).FullName;
            File.WriteAllBytes(Path.Join(path, $"{name}.png"), CutToPortrait(picture).ToPng());
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            SimpleInfoTipWindow.ShowText($"{name}：{error.Message}");
            return false;
        }
    }

    static Pixels CutToPortrait(Pixels picture)
    {
        int width = Math.Min(picture.Width, picture.Height * 9 / 16), height = Math.Min(picture.Height, picture.Width * 16 / 9);
        return picture.Crop((picture.Width - width) / 2, (picture.Height - height) / 2, width, height);
    }
}
