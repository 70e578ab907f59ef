using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Collects the boosters for the next level. When the level begins, <see cref="StartPropWindow"/> removes them from the inventory and uses
/// them.
/// </summary>
static class StartBoosters
{
    /// <summary>Prize number that stands for extra moves.</summary>
    public const int ExtraMovesPrize = 3;

    static GameStatus Status => GamePlay.mGameStatus;

    /// <summary>
    /// Prize for a video, counted from 1, until a level has begun with it; 0 if there is none. Saved, so that the next level begins with it
    /// if the program ends before.
    /// </summary>
    static int UnusedPrize
    {
        get => RunningGame.Current.Store.Get("unused video prize", 0);
        set => RunningGame.Current.Store.Set("unused video prize", value);
    }

    /// <summary>Replaces all collected boosters by those that the player has selected.</summary>
    public static void Set(IEnumerable<PrizeKind> chosen)
    {
        Status.startBoosters.Clear();
        Status.startBoosters.AddRange(chosen.Select(static kind => new StartBoosterRecord(kind, isFree: false, fromWinStreak: false)
        {
            hadFreeTime = ReturnRewardManager.Instance.GetEntryValue(kind) > 0,
        }));
        if (UnusedPrize > 0) Use(UnusedPrize - 1);
    }

    /// <summary>Adds a prize drawn by <see cref="LevelPreviewWindow.PickAdBoosterPrize"/>.</summary>
    public static void AddPrize(int prize)
    {
        UnusedPrize = prize + 1;
        Use(prize);
    }

    static void Use(int prize)
    {
        if (prize == ExtraMovesPrize) Status.startedFromVideo = true;
        else Status.startBoosters.Add(new(PrizeKind.prop_RandomPosRocket + prize, isFree: true, fromWinStreak: false));
    }

    /// <summary>Adds the free bombs of a winning streak: one for each level won in a row, up to three.</summary>
    public static void AddStreakBombs()
    {
        for (var i = 0; i < PushLevelManager.Instance.Crowns; i++)
            Status.startBoosters.Add(new(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: true));
    }

    /// <summary>Called when the level has begun with the collected boosters.</summary>
    public static void Clear()
    {
        Status.startBoosters.Clear();
        UnusedPrize = 0;
    }
}
