using Cubegrove.Engine.Pictures;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Saves pictures of levels for designers.</summary>
static class LevelPhotos
{
    /// <summary>Saves a picture of a node as a PNG file, cut to the format 9:16.</summary>
    public static void Take(Node node, string folder, string name)
    {
        if (Photo.Of(node) is not { } picture) return;
        var path = Directory.CreateDirectory(Path.Join(LevelFilePaths.GetProjectDir(), folder)).FullName;
        File.WriteAllBytes(Path.Join(path, $"{name}.png"), CutToPortrait(picture).ToPng());
    }

    static Pixels CutToPortrait(Pixels picture)
    {
        int width = Math.Min(picture.Width, picture.Height * 9 / 16), height = Math.Min(picture.Height, picture.Width * 16 / 9);
        return picture.Crop((picture.Width - width) / 2, (picture.Height - height) / 2, width, height);
    }
}
