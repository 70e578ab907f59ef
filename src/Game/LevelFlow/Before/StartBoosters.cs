using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Boosters for the next level. They are paid for and placed on the board after the level has begun.</summary>
static class StartBoosters
{
    public const int ExtraMoves = 3;

    static GameStatus Status => GamePlay.mGameStatus;

    public static void Take(IEnumerable<PrizeKind> chosen)
    {
        Status.startBoosters.Clear();
        Status.startBoosters.AddRange(chosen.Select(static kind => new StartBoosterRecord(kind, isFree: false, fromWinStreak: false)));
    }

    /// <summary>Adds a prize drawn by <see cref="LevelPreviewWindow.PickAdBoosterPrize"/>.</summary>
    public static void AddPrize(int prize)
    {
        if (prize == ExtraMoves) Status.startedFromVideo = true;
        else Status.startBoosters.Add(new(PrizeKind.prop_RandomPosRocket + prize, isFree: true, fromWinStreak: false));
    }

    /// <summary>Adds a bomb for each level won in a row, up to three.</summary>
    public static void AddStreakBombs()
    {
        for (var i = 0; i < PushLevelManager.Instance.Crowns; i++)
            Status.startBoosters.Add(new(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: true));
    }
}
