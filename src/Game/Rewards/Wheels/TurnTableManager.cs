using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Defines the prizes of the lucky wheel, the price of a draw, and the time until the next draw for a video.</summary>
public sealed class TurnTableManager : IHomeEntrySource
{
    public const int Price = 50;
    public const string AdName = "spin";
    /// <summary>Number of videos per day that the player can watch for draws without waiting.</summary>
    const int VideosWithoutPause = 3;
    /// <summary>Seconds to wait before each further video.</summary>
    const int VideoPause = 1800;

    public static readonly IReadOnlyList<LuckyPrize> Prizes =
    [
        new(PrizeKind.gold, 500, Weight: 1),
        new(PrizeKind.prop_RandomPosRocket, 1, Weight: 16),
        new(PrizeKind.prop_RandomPosBomb, 1, Weight: 16),
        new(PrizeKind.prop_RandomPosBall, 1, Weight: 16),
        new(PrizeKind.prop_rocket_cross, 1, Weight: 12),
        new(PrizeKind.prop_hammer, 1, Weight: 16),
        new(PrizeKind.live_Infinite, 30, Weight: 20),
        new(PrizeKind.gold, 100, Weight: 3),
    ];

    readonly Saved<DateTime> lastAdsTime = new("zvq_KeyLastAdsTime_TurnTable");

    public static TurnTableManager Instance => RunningGame.Get<TurnTableManager>();

    /// <summary>Pays for a draw with coins. Returns null if the player has too few.</summary>
    public DrawResult? DrawForCoins() =>
        PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, ItemChangeReason.wheel) ? Draw() : null;

    public DrawResult DrawForVideo()
    {
        lastAdsTime.Value = Clock.Now;
        return Draw();
    }

    static DrawResult Draw() => DrawResult.Draw(Prizes, ItemChangeReason.wheel, isExact: true);

    /// <summary>
    /// Returns the seconds until the player can watch a video for a draw. Setting the clock back doesn't lengthen the wait.
    /// </summary>
    public int GetCooldownSeconds() => AdsPlayManager.Instance.GetPlayedCount(VideoPlacement.turn_table) < VideosWithoutPause ? 0
        : (int)Math.Max(0, VideoPause - (long)(Clock.Now - lastAdsTime).Duration().TotalSeconds);

    // ---- the button on the home screen

    bool IHomeEntrySource.IsOffer => true;

    HomeSign? IHomeEntrySource.Sign
    {
        get
        {
            if (PlayerFacts.CurrentLevelIndex < MiscConfigManager.GetTurnTableUnlockLevel()) return null;
            var wait = VideoOffer.IsReadyFor(VideoPlacement.turn_table, AdName) ? GetCooldownSeconds() : (int?)null;
            return new("luck/entry", wait ?? 0) { EndedText = "Spin", HasAlert = wait == 0, TurningPicture = "luck/entry-disc" };
        }
    }

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<TurnTableWindow>();
}
