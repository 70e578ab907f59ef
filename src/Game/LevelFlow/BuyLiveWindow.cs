using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Shows when the next life comes, and offers lives for coins, for a video, or from the team.</summary>
public sealed partial class BuyLiveWindow : WindowBase, IPurchaseWindow
{
    const int RefillPrice = 100;

    readonly VideoOffer video = new(VideoPlacement.add_live, "addlife") { Tapped = "2_addlife_ad_click", Watched = "2_addlife_ad_imp" };

    static PlayerDataManager Player => PlayerDataManager.Instance;
    static PlayerInventory Inventory => Player.inventory;

    protected override void OnCreated()
    {
        Attach(video).Rewarded += GrantVideoLife;
        mButtonReFill.Price.Show(RefillPrice);
        mButtonReFill.OnTap(OnRefillWithCoins);
        mButtonAds.OnTap(video.Watch);
        mButton_FreeLives.OnTap(OnTeamLivesClicked);
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackMoment("lives_shown");
        VantrelHelper.Instance.QueryEmail();                 // team mates may have sent lives since the player came to the map
        Every(1, Refresh);
    }

    protected override void Refresh()
    {
        var left = Player.GetInfiniteLifeEnd() - HomeTime.Now;
        var isUnlimited = left > TimeSpan.Zero;
        var isFull = Inventory.live >= PlayerDataManager.GetMaxLives();
        mTextLive.Show(isUnlimited ? "" : $"{Inventory.live}");
        (mInfinite.Active, mTextTime_2.Active) = (isUnlimited, isUnlimited && left.TotalDays < PlayerDataManager.DaysWithoutEnd);
        mTextTime_2.Show(GameUtils.FormatLives(left, toTheSecond: true));

        var needsLives = !isUnlimited && !isFull;
        mClock.Active = needsLives;
        mTextTime.Show(GameUtils.FormatSeconds(Player.SecondsToNextLife));
        mTextLiveIsFull.Active = !isUnlimited && isFull;
        mButtonReFill.Active = needsLives;
        mButtonReFill.Caption.Localise("Refill", PlayerDataManager.GetMaxLives());
        video.Offer(mButtonAds, needsLives);
        mButton_FreeLives.Caption.Localise(Inventory.live < 1 ? "UseFreeLives" : "FreeLives");
        var gifts = PlayerDataManager.WaitingGifts;
        mFreeLivesNum.Active = gifts > 0;
        mFreeLivesNum.Caption.Show(gifts);
    }

    void IPurchaseWindow.OnPurchased() => Refresh();

    // ---- getting lives

    void OnRefillWithCoins()
    {
        AdjustEventTable.TrackMoment("lives_refill_tapped");
        if (Inventory.gold < RefillPrice) PurchaseContextBuilder.OpenShop(Name, "L0");
        else
        {
            AdjustEventTable.TrackMoment("lives_refill_paid");
            Player.BuyLivesWithGold(RefillPrice, PlayerDataManager.GetMaxLives());
            Refresh();
        }
    }

    void GrantVideoLife()
    {
        Player.BuyLivesWithGold(0, 1);
        Refresh();
    }

    /// <summary>Opens the window with lives from the team. A player without lives and gifts gets a message instead.</summary>
    void OnTeamLivesClicked()
    {
        if (Inventory.live < 1 && PlayerDataManager.WaitingGifts < 1)
        {
            var tip = TeamDataManager.Instance.HasJoined ? "NoFreeLiveTip" : TeamDataManager.InvitationKey;
            SimpleInfoTipWindow.Tell(tip, TeamDataManager.TeamOpenLevel);
            return;
        }
        Active = false;
        PanelHelper.ShowPanel<TeamLivesWindow>();
    }
}
