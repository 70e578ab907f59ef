using Cubegrove.Game.Board;
namespace Cubegrove.Game.Player;

/// <summary>The player: what there is of coins, lives and boosters, how lives come and go, and how anything is given or bought.</summary>
public sealed partial class PlayerDataManager
{
    const float LeastPayment = .1f;

    /// <summary>So many stars open the star chest.</summary>
    public const int StarPrizeRequireNum = 20;

    readonly Saved<bool> playerInLevel = new("zvq_KeyPlayerIsInGame");

    public static PlayerDataManager Instance => RunningGame.Get<PlayerDataManager>();

    public readonly PlayerInventory inventory = new();

    /// <summary>The progress was replaced, by a copy from a server or by a developer: whoever shows it shows it anew.</summary>
    public event Action? mAc_Refresh;
    /// <summary>The player will see no more adverts.</summary>
    public event Action? mAc_Banner;
    /// <summary>Gives the number of coins to show. While coins fly, it comes later than they.</summary>
    public event Action<int>? mAc_RefreshGold;

    /// <summary>Called once, at the start of the game.</summary>
    public void Load()
    {
        if (playerInLevel) LoseLevel();                      // the program ended in the middle of it
        StartLivesRegeneration();
    }

    /// <summary>A level is lost: also one that was quit or broken off.</summary>
    public void LoseLevel()
    {
        ConsumeLife();
        SetPlayerInLevel(false);
        var isCurrent = GamePlay.mLevelInfo is { IsCurrent: true };
        Managers.Tell<ILosesWithLevel>(manager =>
        {
            if (isCurrent || !manager.OnlyMindsCurrentLevel) manager.OnLevelLost();
        });
    }

    /// <summary>From the start of a level until it is won, lost or quit.</summary>
    public void SetPlayerInLevel(bool value) => playerInLevel.Value = value;

    public void AddCollectStars(int count) => inventory.collectStarNum.Value += count;

    public bool IsNonPayer() => inventory.GetUserTotalCash() <= LeastPayment;

    public void NotifyRefresh() => mAc_Refresh?.Invoke();
    public void NotifyGoldChanged(int amount) => mAc_RefreshGold?.Invoke(amount);

    /// <summary>A change of scene forgets all listeners.</summary>
    public void ClearListeners() => (mAc_Refresh, mAc_Banner, mAc_RefreshGold) = (null, null, null);
}
