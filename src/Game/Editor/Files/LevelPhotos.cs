using Cubegrove.Engine.Pictures;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Pictures of levels, for designers.</summary>
static class LevelPhotos
{
    /// <summary>The middle of what is seen, 9 : 16.</summary>
    public static void Take(Node seen, string folder, string name)
    {
        if (Photo.Of(seen) is not { } picture) return;
        var place = Directory.CreateDirectory(Path.Join(LevelFilePaths.GetProjectDir(), folder)).FullName;
        File.WriteAllBytes(Path.Join(place, $"{name}.png"), Upright(picture).ToPng());
    }

    static Pixels Upright(Pixels picture)
    {
        int width = Math.Min(picture.Width, picture.Height * 9 / 16), height = Math.Min(picture.Height, picture.Width * 16 / 9);
        return picture.Cut((picture.Width - width) / 2, (picture.Height - height) / 2, width, height);
    }
}
