using Cubegrove.Game.Board;
namespace Cubegrove.Game.Player;

/// <summary>The player's coins, lives and boosters, and everything that adds to them or uses them up.</summary>
public sealed partial class PlayerDataManager
{
    /// <summary>Players whose total payments, in dollars, aren't higher than this count as players who have never paid.</summary>
    const float MaxUnpaid = .1f;

    /// <summary>Number of stars that open the star chest.</summary>
    public const int StarPrizeRequireNum = 20;

    readonly Saved<bool> playerInLevel = new("zvq_KeyPlayerIsInGame");

    public static PlayerDataManager Instance => RunningGame.Get<PlayerDataManager>();

    public readonly PlayerInventory inventory = new();

    /// <summary>Raised when a server's copy or a developer has replaced the player's progress, so that windows show it anew.</summary>
    public event Action? mAc_Refresh;
    /// <summary>Raised with the number of coins to show. While coins fly to the counter, it is raised when they arrive.</summary>
    public event Action<int>? mAc_RefreshGold;

    /// <summary>Called once, at the start of the game.</summary>
    public void Load()
    {
        if (playerInLevel) LoseLevel();                      // the program ended during a level
        StartLivesRegeneration();
    }

    /// <summary>
    /// Takes a life, and notifies the managers that react to a lost level.
    /// Leaving a level, or ending the program during one, also counts as a loss.
    /// </summary>
    public void LoseLevel()
    {
        ConsumeLife();
        SetPlayerInLevel(false);
        var isCurrent = GamePlay.mLevelInfo is { IsCurrent: true };
        Managers.Notify<ILevelLostListener>(manager =>
        {
            if (isCurrent || !manager.IgnoresReplayedLevels) manager.OnLevelLost();
        });
    }

    /// <summary>Set to true at the start of a level, and to false when it is won, lost or left.</summary>
    public void SetPlayerInLevel(bool value) => playerInLevel.Value = value;

    public void AddCollectStars(int count) => inventory.collectStarNum.Value += count;

    public bool IsNonPayer() => inventory.GetUserTotalCash() <= MaxUnpaid;

    public void NotifyRefresh() => mAc_Refresh?.Invoke();
    public void NotifyGoldChanged(int amount) => mAc_RefreshGold?.Invoke(amount);

    /// <summary>Removes all listeners. Called at each change of scene.</summary>
    public void ClearListeners() => (mAc_Refresh, mAc_RefreshGold) = (null, null);
}
