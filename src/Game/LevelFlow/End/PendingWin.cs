using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Saves a win until its rewards are granted, which happens only after the celebration. If the program ends before that, the next
/// start grants the rewards.
/// </summary>
public sealed class PendingWin
{
    /// <summary>
    /// One-based number of the level, score with the points of the celebration, target score, remaining moves and seconds of play.
    /// </summary>
    readonly SavedNumbers saved = new("KeyUncountedWin", 5);

    static GameStatus Status => GamePlay.mGameStatus;

    public static PendingWin Instance => RunningGame.Get<PendingWin>();

    public void Keep(LevelInfo level)
    {
        var score = Status.score + EndRocketWindow.GetRemainingScore();
        int[] values = [level.index + 1, score, Status.targetScore, Status.movesLimit - Status.movesUsed, Status.playSeconds];
        foreach (var (place, value) in values.Index()) saved[place] = value;
    }

    public void Forget() => saved.Clear();

    public void Count()
    {
        if (ProgressManager.Instance.GetLevelInfo(saved[0] - 1) is not { unlocked: true } level) return;
        (Status.score, Status.targetScore, Status.movesLeftAtWin, Status.playSeconds) = (saved[1], saved[2], saved[3], saved[4]);
        LevelRewards.Grant(level);
    }
}
