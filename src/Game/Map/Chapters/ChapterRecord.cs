using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Chapter: twenty consecutive levels, which are listed together.</summary>
/// <param name="Index">Zero-based position in the list of chapters.</param>
public readonly record struct ChapterRecord(int Index)
{
    public const int Levels = 20;

    public static int Count => (ProgressManager.LevelCount + Levels - 1) / Levels;
    /// <summary>Chapter with the player's next level, or the last chapter if all levels are won.</summary>
    public static ChapterRecord Current => new(Math.Min(ProgressManager.Instance.currentLevelIndex / Levels, Count - 1));

    public int FirstLevel => Index * Levels;
    /// <summary>Number of levels. The last chapter has fewer than <see cref="Levels"/>.</summary>
    public int Size => Math.Min(Levels, ProgressManager.LevelCount - FirstLevel);
    public bool IsUnlocked => ProgressManager.Instance.currentLevelIndex >= FirstLevel;
    public MapRegion Region => MapElement.OfLevel(FirstLevel).Region;
    public int Stars => ProgressManager.Instance.levels.Skip(FirstLevel).Take(Levels).Sum(static level => level.stars);
    /// <summary>Number of stars that can be won.</summary>
    public int MaxStars => 3 * Size;
}
