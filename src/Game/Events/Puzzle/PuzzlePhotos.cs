using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Events;

/// <summary>Pictures of half-finished puzzles, as the player left them. Saved in files beside the saved game.</summary>
static class PuzzlePhotos
{
    const int MaxPixels = 4096;

    static DataFolder Files => RunningGame.Provided<DataFolder>();

    public static void Keep(PuzzlePieceStore puzzle, Pixels photo)
    {
        IconContainer.Instance.CacheIcon(puzzle.IconName, photo);
        try { Files.Replace($"{puzzle.IconName}.png", photo.ToPng(), flushToDisk: false); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{puzzle.IconName}: {error.Message}");
        }
    }

    /// <summary>Returns the name of a puzzle's picture; null if the player has never opened the puzzle.</summary>
    public static string? Find(PuzzlePieceStore puzzle)
    {
        var icons = IconContainer.Instance;
        if (icons.GetIcon(puzzle.IconName) is { } known) return known;
        if (Files.Read($"{puzzle.IconName}.png") is { } file) icons.CacheIcon(puzzle.IconName, Pixels.Read(file, MaxPixels));
        return icons.GetIcon(puzzle.IconName);
    }
}
