using Cubegrove.Game.Board;
namespace Cubegrove.Game.MiniGames;

/// <summary>Levels with a time limit, which are played as small games.</summary>
public sealed class TimeLimitedLevelManager
{
    const int FirstFile = 21001;

    static readonly int[] seconds = [60, 80, 90, 80, 60];

    readonly LevelInfo[] levels = [.. seconds.Select(static (time, index) => new LevelInfo
    {
        index = index,
        displayName = $"{index + 1}",
        fileName = $"zvq_level_{FirstFile + index}",
        guideFileName = $"zvqguide_{FirstFile + index}",
        kind = LevelKind.time_limited_level,
        timeLimit = time,
    })];

    public static TimeLimitedLevelManager Instance => RunningGame.Get<TimeLimitedLevelManager>();

    public LevelInfo? GetLevel(int index) => levels.ElementAtOrDefault(index);
}
