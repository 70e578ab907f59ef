using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Shows the lucky wheel, a wheel of fortune. The player pays for a draw with coins, or by watching a video.</summary>
public sealed partial class TurnTableWindow : LuckWindow
{
    readonly VideoOffer video = new(VideoPlacement.turn_table, TurnTableManager.AdName)
    {
        Offered = "2_roulette_video_ad_open", Tapped = "2_roulette_video_ad_click", Watched = "2_roulette_video_ad_imp",
    };

    protected override Node SpinButtons => mButtons;
    protected override IEnumerable<Node> NavigationButtons => [mGold];

    protected override void OnCreated()
    {
        foreach (var (place, prize) in TurnTableManager.Prizes.Index()) mTable.Show(place, prize.ToPrize());
        SetUpCoinButton(mButtonTurn_Gold, TurnTableManager.Price, TurnTableManager.Instance.DrawForCoins, shopCode: "L4");
        SetUpVideoButton(mButtonTurn_Ads, video, TurnTableManager.Instance.DrawForVideo);
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackEvent("2_open_roulette_imp");
        Every(1, Refresh);
    }

    protected override void Refresh()
    {
        if (IsPlaying) return;
        var wait = TurnTableManager.Instance.GetCooldownSeconds();
        video.Offer(mButtonTurn_Ads, isWanted: wait == 0);
        mTextAdsCountDown.Active = wait > 0 && video.IsReady;
        mTextAdsCountDown.Caption.Show(GameUtils.FormatSeconds(wait));
    }

    protected override IEnumerator<Wait> Play(int place)
    {
        mPip.Figure.Play("nervous_1", loops: true);
        return mTable.SpinTo(place);
    }

    protected override void Celebrate(int place)
    {
        mTable.Celebrate(place);
        mPip.Figure.Play("cheer");
        mPip.Figure.Queue("idle", loops: true);
    }
}
