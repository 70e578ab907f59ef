using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Base of windows that give some coins for watching a video.</summary>
public abstract partial class GiftBoxWindow : WindowBase
{
    const int Coins = 20;

    readonly VideoOffer video;

    protected abstract RewardBundle Claim();

    internal static RewardBundle Grant(ItemChangeReason reason, CoinGainSource source)
    {
        var coins = Goods.Of(coins: Coins);
        PlayerDataManager.Instance.Grant(coins, reason, source);
        return coins;
    }

    protected override void OnCreated()
    {
        Attach(video).Rewarded += () => LeaveWithPrize(Claim);
        mButtonGet.OnTap(video.Watch);
    }

    protected override void OnShown() => video.ReportOffered();
}

/// <summary>Gift box on the map. Nothing opens this window yet.</summary>
public sealed class GiftBox_Lv_Window() : GiftBoxWindow("FreeCoins", "WatchTheVideo", Violet, "daily/box-coins",
    new(VideoPlacement.gift_box_main, "returnmain") { Offered = "gift_box_shown", Tapped = "gift_box_tapped" })
{
    protected override RewardBundle Claim() => GiftBoxLvManager.Instance.Claim();
}

/// <summary>Gift box after a level. Nothing opens this window yet.</summary>
public sealed class GiftBoxInGameToCoinWindow() : GiftBoxWindow("FreeGifts", "WatchVideoToGetOtherRewards", Blue, "daily/box-game",
    new(VideoPlacement.coin_in_game, "gameover")
    {
        Offered = "2_gamefinished_videogift_imp",
        Tapped = "2_gamefinished_videogift_ad_click",
        Watched = "2_gamefinished_videogift_ad_imp",
    })
{
    protected override RewardBundle Claim() => Grant(ItemChangeReason.ad_gamegift, CoinGainSource.ad_gamegift);
}

/// <summary>Counts the gift boxes that were opened on the map.</summary>
public sealed class GiftBoxLvManager
{
    readonly Saved<int> count = new("zvq_KeyCount_GiftBoxLv");

    public static GiftBoxLvManager Instance => RunningGame.Get<GiftBoxLvManager>();

    public int Count => count;

    public RewardBundle Claim()
    {
        count.Value++;
        return GiftBoxWindow.Grant(ItemChangeReason.ad, CoinGainSource.ad);
    }
}
