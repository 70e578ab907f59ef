using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Saves a won level until its rewards are granted, which happens only after the celebration on the board. If the program ends
/// during the celebration, the next start of the program grants the rewards.
/// </summary>
public sealed class PendingWin
{
    const int FirstToken = 6;
    static readonly LevelToken[] Tokens = Enum.GetValues<LevelToken>();

    /// <summary>
    /// One-based number of the level, score with the points of the celebration, target score, remaining moves, seconds of play, and 1 for
    /// a round of the clearance event. Then the number of each kind of token.
    /// </summary>
    readonly SavedNumbers saved = new("KeyUncountedWin", FirstToken + Tokens.Length);

    static GameStatus Status => GamePlay.mGameStatus;

    public static PendingWin Instance => RunningGame.Get<PendingWin>();

    public void Save(LevelInfo level)
    {
        LevelRewards.CountTokens(level);
        var score = Status.score + EndRocketWindow.GetRemainingScore();
        int[] values =
        [
            level.index + 1, score, Status.targetScore, Status.MovesLeft, Status.playSeconds, level.isClearanceCopy ? 1 : 0,
            .. Tokens.Select(static token => Status.TokensWon(token)),
        ];
        foreach (var (place, value) in values.Index()) saved[place] = value;
    }

    public void Clear() => saved.Clear();

    /// <summary>Grants the rewards of the saved win, if there is one. Called when the program starts.</summary>
    public void Grant()
    {
        if (FindLevel() is not { } level) return;
        (Status.score, Status.targetScore, Status.movesLeftAtWin, Status.playSeconds) = (saved[1], saved[2], saved[3], saved[4]);
        foreach (var (place, token) in Tokens.Index()) Status.TokensWon(token) = saved[FirstToken + place];
        GamePlay.mLevelInfo = level;                         // contests count only the stars of certain levels
        LevelRewards.Grant(level);
        GamePlay.mLevelInfo = null;
    }

    LevelInfo? FindLevel()
    {
        if (saved[5] == 1) return ClearanceManager.Instance.GetCurrentLevelInfo();
        return ProgressManager.Instance.GetLevelInfo(saved[0] - 1) is { unlocked: true } level ? level : null;
    }
}
