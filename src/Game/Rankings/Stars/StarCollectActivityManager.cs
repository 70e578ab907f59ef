using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>The star tournaments. One follows the other; they end on Tuesdays, Thursdays and Sundays at midnight.</summary>
public sealed class StarCollectActivityManager() : StarContestManager("StarCollectActivityManager", Prizes), IHomeEntrySource
{
    static readonly RewardBundle[] Prizes =
    [
        Goods.Of(coins: 500),
        Goods.Of(coins: 250),
        Goods.Of(coins: 100),
        Goods.Of(hammers: 3),
        Goods.Of(hammers: 3),
        .. Enumerable.Repeat(Goods.Of(hammers: 1), 5),
    ];

    public static StarCollectActivityManager Instance => RunningGame.Get<StarCollectActivityManager>();

    protected override Period? FindPeriod()
    {
        if (IExclusiveEvent.Any || IBellCollector.Any) return null;
        return Period.UntilMidnight(Now, Now.DayOfWeek switch
        {
            DayOfWeek.Friday => 2,
            DayOfWeek.Monday or DayOfWeek.Wednesday or DayOfWeek.Saturday => 1,
            _ => 0,
        });
    }

    protected override ItemChangeReason PrizeReason => ItemChangeReason.StarCollect;
    protected override string NameOfPlace(string place) => $"1_get_starranking{place.Replace("_", "")}_act";

    // ---- on the home screen

    HomeSign? IHomeEntrySource.Sign =>
        IsValid ? new(TokenPicture, GetRemainingSeconds()) { HasAlert = CanClaimPrize, Note = ShownPlace } : null;

    /// <summary>The player's rank among the first hundred, counted from 1; otherwise empty.</summary>
    string ShownPlace => Progress > 0 && OwnPlace is < 100 and var place ? $"{place + 1}" : "";

    void IHomeEntrySource.OnTapped()
    {
        if (Progress < 1) PanelHelper.ShowPanel<StarCollectNoticeWindow>();
        else PanelHelper.ShowPanel<StarCollectActivityWindow>(static window => window.Setup(PlayLevel.Open));
    }
}
