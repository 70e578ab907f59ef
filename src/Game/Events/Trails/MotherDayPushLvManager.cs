using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Halloween event, despite its name: a trail of 51 levels with nine prizes. Not released yet.</summary>
public sealed class MotherDayPushLvManager() : TrailManager(
    "MotherDayPushLvManager", new("zvq_MotherDayPushLv_2020_10_23_to_11_8", new(2020, 10, 23), new(2020, 11, 8))), IHomeEntrySource
{
    public static MotherDayPushLvManager Instance => RunningGame.Get<MotherDayPushLvManager>();

    public override IReadOnlyList<TrailStep> Steps { get; } =
    [
        new(3, Goods.Of(lifeMinutes: 60)),
        new(9, Goods.Of(rockets: 1, hammers: 1)),
        new(15, Goods.Of(rockets: 1, hammers: 1, crossRockets: 1)),
        new(21, Goods.Of(rockets: 1, hammers: 1, crossRockets: 1, lives: 5)),
        new(27, Goods.Of(rockets: 2, bombs: 2, hammers: 1, crossRockets: 1, lives: 5)),
        new(33, Goods.Of(rockets: 2, bombs: 2, hammers: 2, crossRockets: 2, ferrisWheels: 2)),
        new(39, Goods.Of(rockets: 2, bombs: 2, hammers: 2, crossRockets: 2, ferrisWheels: 2, lives: 5)),
        new(45, Goods.OfEach(2, lives: 5)),
        new(51, Goods.OfEach(2, coins: 500, lives: 5)),
    ];

    static MotherDayPushLvNoticeManager Notice => MotherDayPushLvNoticeManager.Instance;

    HomeSign? IHomeEntrySource.Sign =>
        IsValid ? new("trail/entry", GetRemainingSeconds()) { HasAlert = CanClaimPrize }
        : Notice.IsValid ? new("trail/entry", Notice.GetRemainingSeconds())
        : null;

    void IHomeEntrySource.OnTapped()
    {
        if (IsValid) PanelHelper.ShowPanel<MotherDayPushLvWindow>(static window => window.Setup(PlayLevel.Open));
        else PanelHelper.ShowPanel<MotherDayPushLvNoticeWindow>();
    }
}
