using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Twenty levels in a row, through one part of a country.</summary>
/// <param name="Index">Counts from 0.</param>
public readonly record struct ChapterRecord(int Index)
{
    public const int Levels = 20;

    public static int Count => (ProgressManager.LevelCount + Levels - 1) / Levels;
    /// <summary>Who has won all levels is still in the last one.</summary>
    public static ChapterRecord Current => new(Math.Min(ProgressManager.Instance.currentLevelIndex / Levels, Count - 1));

    public int FirstLevel => Index * Levels;
    public bool IsUnlocked => ProgressManager.Instance.currentLevelIndex >= FirstLevel;
    public MapRegion Region => MapElement.OfLevel(FirstLevel).Region;
    public int Stars => ProgressManager.Instance.levels.Skip(FirstLevel).Take(Levels).Sum(static level => level.stars);
}
