using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>The lucky wheel: what is on it, what a turn costs, and how long the next video has to wait.</summary>
public sealed class TurnTableManager : IStandsOnHome
{
    public const int Price = 50;
    public const string AdName = "spin";
    /// <summary>A day. Each further one waits, in seconds.</summary>
    const int VideosAtOnce = 3, VideoPause = 1800;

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

    /// <summary>Draws for coins; nothing if the player has too few.</summary>
    public Drawn? DrawForCoins() => PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, ItemChangeReason.wheel) ? Draw() : null;

    public Drawn DrawForVideo()
    {
        lastAdsTime.Value = Clock.Now;
        return Draw();
    }

    static Drawn Draw() => Drawn.From(Prizes, ItemChangeReason.wheel, withAll: true);

    /// <summary>Until a video may turn it again. Whose clock was set back, as on a journey, doesn't wait for the old time.</summary>
    public int GetCooldownSeconds() => AdsPlayManager.Instance.GetPlayedCount(VideoPlacement.turn_table) < VideosAtOnce ? 0
        : (int)Math.Max(0, VideoPause - (long)(Clock.Now - lastAdsTime).Duration().TotalSeconds);

    // ---- its place on the home screen

    bool IStandsOnHome.IsOffer => true;

    HomeSign? IStandsOnHome.Sign
    {
        get
        {
            if (PlayerFacts.CurrentLevelIndex < MiscConfigManager.GetTurnTableUnlockLevel()) return null;
            var wait = VideoOffer.IsReadyFor(VideoPlacement.turn_table, AdName) ? GetCooldownSeconds() : (int?)null;
            return new("luck/entry", wait ?? 0) { WhenOver = "Spin", Calls = wait == 0, TurningPart = "luck/entry-disc" };
        }
    }

    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<TurnTableWindow>();
}
