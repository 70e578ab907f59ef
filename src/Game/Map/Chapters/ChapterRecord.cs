using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Group of twenty consecutive levels, listed together on the chapter page.</summary>
/// <param name="Index">Zero-based.</param>
public readonly record struct ChapterRecord(int Index)
{
    public const int Levels = 20;

    public static int Count => (ProgressManager.LevelCount + Levels - 1) / Levels;
    /// <summary>Chapter of the next level to play. Stays at the last chapter when all levels are won.</summary>
    public static ChapterRecord Current => new(Math.Min(ProgressManager.Instance.currentLevelIndex / Levels, Count - 1));

    public int FirstLevel => Index * Levels;
    public bool IsUnlocked => ProgressManager.Instance.currentLevelIndex >= FirstLevel;
    public MapRegion Region => MapElement.OfLevel(FirstLevel).Region;
    public int Stars => ProgressManager.Instance.levels.Skip(FirstLevel).Take(Levels).Sum(static level => level.stars);
}
