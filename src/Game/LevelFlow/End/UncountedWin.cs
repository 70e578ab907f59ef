using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// The goals of a level are met, but what it brings is given only after the firework. Whoever ends the program before has won all the same:
/// the next start gives it.
/// </summary>
public sealed class UncountedWin
{
    /// <summary>The level, counted from 1, and what its rewards depend on.</summary>
    readonly SavedNumbers saved = new("KeyUncountedWin", 5);

    static GameStatus Status => GamePlay.mGameStatus;

    public static UncountedWin Instance => RunningGame.Get<UncountedWin>();

    public void Keep(LevelInfo level)
    {
        int[] facts = [level.index + 1, Status.score, Status.targetScore, Status.movesLimit - Status.movesUsed, Status.playSeconds];
        foreach (var (place, fact) in facts.Index()) saved[place] = fact;
    }

    public void Forget() => saved.Clear();

    public void Count()
    {
        if (ProgressManager.Instance.GetLevelInfo(saved[0] - 1) is not { unlocked: true } level) return;
        (Status.score, Status.targetScore, Status.movesLeftAtWin, Status.playSeconds) = (saved[1], saved[2], saved[3], saved[4]);
        LevelRewards.Grant(level);
    }
}
