using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Bell contest of New Year 2023. It has no dates any more, so it never begins again. The class only ends it for players in whose saved
/// game it is still running. They get no prize, because the contest is locked: see <see cref="EventGate"/>.
/// </summary>
public sealed class CollectActivityNewYear2023Manager() : BellContestManager(
    "nuxoMap_Key*_CollectActivity_NewYear2023", "veko_KeyOpenStatus_CollectActivity_NewYear2023_20201013", "newyear_bells",
    "veko_KeyCashNum_CollectActivity_NewYear2023", CollectActivityManager.Prizes), IHomeEntrySource, ILevelEntrySource
{
    /// <summary>More bells than anybody can collect, so that no player gets these prizes.</summary>
    const int Never = 999999;

    public static CollectActivityNewYear2023Manager Instance => RunningGame.Get<CollectActivityNewYear2023Manager>();

    public override IReadOnlyList<Milestone> Milestones { get; } =
    [
        new(Never, Goods.Of(coins: 25, rockets: 1)),
        new(Never, Goods.Of(coins: 50, rockets: 1, hammers: 1)),
        new(Never, Goods.Of(coins: 100, rockets: 1, hammers: 1, crossRockets: 1)),
    ];

    public override string Days => "12.26~1.3";
    public override string TokenPicture => "collect/cracker";
    protected override string Mark => "board/mark-newyear";
    protected override CollectTipKind Tip => CollectTipKind.new_year_2023;
    protected override ActivityRanking Players => BellRankingDataManager.Instance;

    HomeSign? IHomeEntrySource.Sign => IsValid ? new(TokenPicture, GetRemainingSeconds()) { HasAlert = CanClaimPrize } : null;

    void IHomeEntrySource.OnTapped() => Open(PlayLevel.Open);

    Festival ILevelEntrySource.Festival => Festival.NewYear;
    string ILevelEntrySource.Picture => TokenPicture;
    int? ILevelEntrySource.SecondsLeft => IsValid ? GetRemainingSeconds() : null;

    void ILevelEntrySource.OnTapped()
    {
        if (IsValid || !EventGate.TellIfLocked()) Open(play: null);
    }

    /// <summary>Opens the ranking, or an explanation of the contest if the player has no bells yet.</summary>
    void Open(Action? play)
    {
        if (Progress < 1) PanelHelper.ShowPanel<CollectActivityNotice_NewYear_2023>();
        else PanelHelper.ShowPanel<NewYear2023ZooWindow>(window => window.Setup(play));
    }
}
