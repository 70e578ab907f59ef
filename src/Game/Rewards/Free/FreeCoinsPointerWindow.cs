using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Shown after a level: a pointer swings over five numbers of coins, and the player can watch a video.
/// The reward is the number at which the pointer stood when the video was started.
/// </summary>
public sealed partial class FreeCoinsPointerWindow : WindowBase
{
    /// <summary>Largest angle of the pointer to both sides, in degrees, and its speed in degrees per second.</summary>
    const float MaxAngle = 31, Speed = 80;
    const float SecondsUntilNoThanks = 2;

    readonly VideoOffer video = new(VideoPlacement.coin_in_game, "gameover");
    float targetAngle;
    int chosenCoins;

    int CoinsAtPointer => mPointer.Turn switch { < -19.5f => 15, < -7.3f => 20, < 7.3f => 25, < 19.5f => 20, _ => 15 };

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        Attach(video).Rewarded += GrantVideoCoins;
        mButtonAds.OnTap(OnAdsClicked);
        mButtonNo.Clicked += OnClose;
        AdAnalytics.TrackAdButtonShown(VideoPlacement.coin_in_game);
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackEvent("2_gamefinished_videogift_imp");
        // no congratulations before a loss
        mTextTitle.Localise(GamePlay.mGameStatus.movesOfferDeclined ? "FreeCoins" : "Congratulations2");
        (mPointer.Turn, targetAngle) = (0, -MaxAngle);
        (mButtonNo.IsVisible, mAc_ESC) = (false, static () => { });
        After(SecondsUntilNoThanks, () => (mButtonNo.IsVisible, mAc_ESC) = (true, OnClose));
    }

    protected override void OnUpdate()
    {
        var step = Speed * Clock.Passed;
        mPointer.Turn += Math.Clamp(targetAngle - mPointer.Turn, -step, step);
        if (MathF.Abs(targetAngle - mPointer.Turn) < .001f) targetAngle = -targetAngle;
        mTextAds.Show(CoinsAtPointer);
    }

    void OnAdsClicked()
    {
        chosenCoins = CoinsAtPointer;
        AdjustEventTable.TrackEvent("2_gamefinished_videogift_ad_click");
        video.Watch();
    }

    void GrantVideoCoins()
    {
        AdjustEventTable.TrackEvent("2_gamefinished_videogift_ad_imp");
        LeaveWithPrize(() =>
        {
            var coins = Goods.Of(coins: chosenCoins);
            PlayerDataManager.Instance.Grant(coins, ItemChangeReason.ad_gamegift, CoinGainSource.ad_gamegift);
            return coins;
        });
    }
}
