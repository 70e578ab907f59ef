using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>Shows the player's lives and coins. A tap on one of them opens a window or page where the player can get more.</summary>
public sealed partial class TopBarWidget : Node, ICoinTarget
{
    readonly bool isOnHome, isInShop;
    Tween? shake;
    int shownCoins;

    static PlayerDataManager Player => PlayerDataManager.Instance;
    static PlayerInventory Inventory => Player.inventory;

    public Node CoinIcon => mCoin;

    protected override void OnCreated()
    {
        mButtonLive.OnTap(OnLivesButton);
        if (!isInShop) mButtonGold.OnTap(OnCoinButton);
    }

    protected override void OnShown()
    {
        Player.mAc_RefreshGold += OnGoldChanged;
        SetCoinText(Inventory.gold);
        Every(1, Refresh);
        Run(ShowUnseenCoins());
    }

    protected override void OnHidden() => Player.mAc_RefreshGold -= OnGoldChanged;

    void Refresh()
    {
        RefreshLives();
        var gifts = PlayerDataManager.WaitingGifts;
        mTeamLives.Active = gifts > 0;
        mTeamLives.Caption.Show(gifts);
    }

    void RefreshLives()
    {
        // lives won on a wheel are granted before it turns, so they must not be visible here until it stops
        if (PanelHelper.Open<LuckWindow>().Any(static window => window.IsPlaying)) return;
        var left = Player.GetInfiniteLifeEnd() - HomeTime.Now;
        var isUnlimited = left > TimeSpan.Zero;
        var isFull = !isUnlimited && Inventory.live >= PlayerDataManager.GetMaxLives();
        mTextLive.Show(isUnlimited ? "" : $"{Inventory.live}");
        (mLiveIsfinite.Active, mTimeIsInfinite.Active) = (isUnlimited, left.TotalDays >= PlayerDataManager.DaysWithoutEnd);
        (mTextIsFull.Active, mTextCountDown.Active) = (isFull, !isFull && !mTimeIsInfinite.Active);
        mAdd_Live.Active = !isUnlimited && !isFull;
        mTextCountDown.Show(isUnlimited ? GameUtils.FormatLives(left) : GameUtils.FormatSeconds(Player.SecondsToNextLife));
    }

    /// <summary>Shows coins that didn't fly to the counter, as soon as the player is back on the home screen.</summary>
    IEnumerator<Wait> ShowUnseenCoins()
    {
        while (true)
        {
            yield return Wait.Until(() => shownCoins != Inventory.gold && MainGroupWindow.Instance is { IsAtRest: true });
            OnGoldChanged(Inventory.gold);
        }
    }

    void OnGoldChanged(int gold)
    {
        SetCoinText(gold);
        ShakeCoinButton();
    }

    void SetCoinText(int gold) => mButtonGold.Caption.Show(shownCoins = gold);

    void ShakeCoinButton()
    {
        if (shake == null) shake = mButtonGold.ShakeScale(.1f, .2f); else shake.Restart();
    }

    void OnLivesButton()
    {
        if (Inventory.live < PlayerDataManager.GetMaxLives()) PanelHelper.ShowPanel<BuyLiveWindow>();
        else if (TeamDataManager.Instance.HasJoined) PanelHelper.ShowPanel<TeamLivesWindow>();
        else PanelHelper.ShowPanel<TeamLivesJoinWindow>();
    }

    void OnCoinButton()
    {
        if (isOnHome) MainGroupWindow.Instance?.ShowShopTab();
        else PurchaseContextBuilder.OpenShop("TopBarWidget", code: null);
    }
}
