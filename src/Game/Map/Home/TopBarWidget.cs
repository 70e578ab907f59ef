using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>Shows the player's lives and coins. A tap on either opens a window or page with more of them.</summary>
public sealed partial class TopBarWidget : Node, ICoinTarget
{
    readonly bool isOnHome;
    Tween? shake;

    static PlayerDataManager Player => PlayerDataManager.Instance;
    static PlayerInventory Inventory => Player.inventory;

    public Node CoinIcon => mCoin;

    protected override void OnCreated()
    {
        mButtonLive.OnTap(OnLivesButton);
        mButtonGold.OnTap(OnCoinButton);
    }

    protected override void OnShown()
    {
        Player.mAc_RefreshGold += OnGoldChanged;
        SetCoinText(Inventory.gold);
        Every(1, Refresh);
    }

    protected override void OnHidden() => Player.mAc_RefreshGold -= OnGoldChanged;

    void Refresh()
    {
        RefreshLives();
        var gifts = PlayerDataManager.WaitingGifts;
        mTeamLives.Active = gifts > 0;
        mTeamLives.Caption.Show(gifts);
    }

    /// <summary>Lives that were won on a wheel are shown only after the player has seen the prize, as coins are.</summary>
    void RefreshLives()
    {
        if (PanelHelper.Open<LuckWindow>().Any(static window => window.IsPlaying)) return;
        var left = Player.GetInfiniteLifeEnd() - Clock.Now;
        var isEndless = left > TimeSpan.Zero;
        var isFull = !isEndless && Inventory.live >= PlayerDataManager.GetMaxLives();
        mTextLive.Show(isEndless ? "" : $"{Inventory.live}");
        (mLiveIsfinite.Active, mTimeIsInfinite.Active) = (isEndless, left.TotalDays >= PlayerDataManager.DaysWithoutEnd);
        (mTextIsFull.Active, mTextCountDown.Active) = (isFull, !isFull && !mTimeIsInfinite.Active);
        mAdd_Live.Active = !isEndless && !isFull;
        mTextCountDown.Show(isEndless ? GameUtils.FormatLives(left) : GameUtils.FormatSeconds(Player.SecondsToNextLife));
    }

    void OnGoldChanged(int gold)
    {
        SetCoinText(gold);
        ShakeCoinButton();
    }

    void SetCoinText(int gold) => mButtonGold.Caption.Show(gold);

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
