using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// The crowns, which reward levels won in a row. Each win brings a crown, up to three, and each crown brings a free bomb into the next new
/// level. With a lost level all crowns are lost. Available permanently from a certain level on.
/// </summary>
public sealed class PushLevelManager : IBoardListener, ILevelLostListener, IStakeSource, ISceneListener, IHomeEntrySource
{
    public const int MaxCrowns = 3;

    readonly Saved<int> winCount = new("zvq_KeyPushLv_WinCount");

    public static PushLevelManager Instance => RunningGame.Get<PushLevelManager>();

    public static bool IsUnlocked => ProgressManager.Instance.currentLevelIndex >= MiscConfigManager.GetPushLevelUnlockLevel();

    /// <summary>Number of levels won in a row. It can be larger than <see cref="MaxCrowns"/>.</summary>
    public int WinCount => winCount;
    /// <summary>Value of <see cref="WinCount"/> when the player last saw the crowns. A difference is animated.</summary>
    public int LastShownWinCount { get; private set; }

    /// <summary>Crowns for the current wins in a row.</summary>
    public int Crowns => CrownsFor(winCount);

    public static int CrownsFor(int wins) => Math.Clamp(wins, 0, MaxCrowns);

    /// <summary>Called once, at the start of the game.</summary>
    public void Load()
    {
        if (!IsUnlocked) ResetWinCount();
        SnapshotWinCount();
        GamePlay.mGameStatus.crownLevel = winCount;
    }

    public void SnapshotWinCount() => LastShownWinCount = winCount;

    /// <summary>Counts a won level. Levels that are played again aren't reported to this class, and don't count.</summary>
    public void AddWin()
    {
        if (IsUnlocked) winCount.Value++; else ResetWinCount();
    }

    public void ResetWinCount() => winCount.Value = GamePlay.mGameStatus.crownLevel = 0;

    // ---- reactions to the game

    void IBoardListener.OnLevelLoaded() => GamePlay.mGameStatus.crownLevelAtStart = winCount;
    void IBoardListener.OnGoalsMet() => AddWin();
    void ILevelLostListener.OnLevelLost() => ResetWinCount();

    void ISceneListener.OnSceneSwitch(SceneId target)
    {
        if (target == SceneId.level_GamePlay) SnapshotWinCount();
    }

    IEnumerable<Stake> IStakeSource.GetStakes() => winCount > 0 ? [new(StakeKind.crown, PictureOf(winCount), "")] : [];

    // ---- on the home screen

    public static string PictureOf(int wins) => $"ui/crown-{CrownsFor(wins)}";

    /// <summary>
    /// A new crown isn't shown before the map has moved the player on to the next level.
    /// </summary>
    HomeSign? IHomeEntrySource.Sign => IsUnlocked
        ? new(PictureOf(GamePlay.mGameStatus.crownLevel), null) { Part = CrownsFor(GamePlay.mGameStatus.crownLevel) / (float)MaxCrowns }
        : null;

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<PushLvTipWindow_Prize>(static window => window.SetCallbacks(PlayLevel.Open));
}
