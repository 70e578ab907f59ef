using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of contests in which players collect bells. Some cubes on the board carry a bell. Bells count when the level is won, and only in
/// levels that the player hasn't won before. None of the contests is released yet: see <see cref="EventGate"/>.
/// </summary>
/// <param name="keys">Pattern of the keys under which the contest is saved. The star is replaced by the name of each value.</param>
/// <param name="reports">Prefix of the contest's event names in the attribution service, as in "bells_begun".</param>
/// <param name="paidKey">Key under which the money that the player spends during the contest is saved; null if it isn't reported.</param>
public abstract class BellContestManager(
    string keys, string openedKey, string reports, string? paidKey, RewardBundle[] prizes, params EventDate[] dates)
    : ContestManager(keys, openedKey, prizes, dates), IBellCollector, IBoardListener, ILevelWonListener, IPaymentListener
{
    readonly Saved<float>? paid = paidKey == null ? null : new(paidKey);
    int bellsOfLevel;

    public override string TokenPicture => "collect/bell";
    /// <summary>Picture on the cubes that carry a bell.</summary>
    protected virtual string Mark => IBellCollector.Bell;
    protected virtual CollectTipKind Tip => CollectTipKind.bell;
    protected override ItemChangeReason PrizeReason => ItemChangeReason.CollectActivity;

    public override void Begin(Period period)
    {
        base.Begin(period);
        if (paid != null) paid.Value = 0;
        AdjustEventTable.Track($"{reports}_begun");
    }

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid) ShowCounter.BeginDay();
    }

    public override void AddProgress(int count, int level)
    {
        base.AddProgress(count, level);
        Players.Refresh();
    }

    // ---- in a level

    bool IBellCollector.IsCollecting => IsValid;
    string IBellCollector.Mark => Mark;

    void IBoardListener.OnLevelLoaded() => bellsOfLevel = 0;

    void IBellCollector.OnBell(int x, int y)
    {
        if (!IsValid || GamePlay.mLevelInfo is not { CountsForEvents: true }) return;
        bellsOfLevel++;
        AchievementTipWindow.Instance?.ShowTip(new(Tip, 1, GamePlay.Instance!.GetCellOnStage(x, y)));
    }

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (IsValid && GamePlay.mLevelInfo is { } level) AddProgress(bellsOfLevel, level.index);
        bellsOfLevel = 0;
    }

    // ---- reports

    void IPaymentListener.OnPaid(int productIndex, float price)
    {
        if (paid != null) paid.Value += price;
    }

    protected override string NameOfPlace(string place) => $"{reports}_place_{place}";
    protected override void OnMilestoneClaimed() => AdjustEventTable.Track($"{reports}_present_{Claimed}");

    protected override void OnPlacePaid(int place)
    {
        base.OnPlacePaid(place);
        if (paid == null) return;
        AnalyticsSdkBridge.TrackEvent("marathon_reward", new() { ["marathon_rank"] = place + 1, ["marathon_cost_amount"] = paid.Value });
    }
}
