using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>What the player takes into the next level. It is taken from the stock and put on the board once the level has begun.</summary>
static class StartBoosters
{
    public const int ExtraMoves = 3;

    static GameStatus Status => GamePlay.mGameStatus;

    public static void Take(IEnumerable<PrizeKind> chosen)
    {
        Status.startBoosters.Clear();
        Status.startBoosters.AddRange(chosen.Select(static kind => new StartBoosterRecord(kind, isFree: false, fromWinStreak: false)));
    }

    /// <summary>A prize of the preview's draw.</summary>
    public static void AddPrize(int prize)
    {
        if (prize == ExtraMoves) Status.startedFromVideo = true;
        else Status.startBoosters.Add(new(PrizeKind.prop_RandomPosRocket + prize, isFree: true, fromWinStreak: false));
    }

    /// <summary>A bomb for each level won in a row, up to three.</summary>
    public static void AddStreakBombs()
    {
        for (var i = 0; i < PushLevelManager.Instance.Crowns; i++) Status.startBoosters.Add(new(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: true));
    }
}
