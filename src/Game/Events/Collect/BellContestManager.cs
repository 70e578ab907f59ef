using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Base of contests for bells. New cubes of the newest level carry some, and they belong to whoever wins it.</summary>
/// <param name="reports">How its moments are called for the attribution service: "bells" has "bells_begun".</param>
/// <param name="paidKey">Under which it is saved what a player spends meanwhile, if somebody wants to know that.</param>
public abstract class BellContestManager(string keys, string openedKey, string reports, string? paidKey, RewardBundle[] prizes, params EventDate[] dates)
    : ContestManager(keys, openedKey, prizes, dates), ICollectsBells, IHearsBoard, IWinsWithLevel, IFollowsPayments
{
    readonly Saved<float>? paid = paidKey == null ? null : new(paidKey);
    int bellsOfLevel;

    public override string TokenPicture => "collect/bell";
    /// <summary>The picture that cubes carry which have a bell.</summary>
    protected virtual string Mark => ICollectsBells.Bell;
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
        if (IsUnlocked && IsValid) Showings.BeginDay();
    }

    public override void AddProgress(int count, int level)
    {
        base.AddProgress(count, level);
        Players.Refresh();
    }

    // ---- in a level

    bool ICollectsBells.IsCollecting => IsValid;
    string ICollectsBells.Mark => Mark;

    void IHearsBoard.OnLevelLoaded() => bellsOfLevel = 0;

    void ICollectsBells.OnBell(int x, int y)
    {
        if (!IsValid || GamePlay.mLevelInfo is not { } level || level.index < ProgressManager.Instance.currentLevelIndex) return;
        bellsOfLevel++;
        AchievementTipWindow.Instance?.ShowTip(new(Tip, 1, GamePlay.Instance!.GetCellOnStage(x, y)));
    }

    void IWinsWithLevel.OnLevelWon(int stars)
    {
        if (IsValid && GamePlay.mLevelInfo is { } level) AddProgress(bellsOfLevel, level.index);
        bellsOfLevel = 0;
    }

    // ---- reports

    void IFollowsPayments.OnPaid(int productIndex, float price)
    {
        if (paid != null) paid.Value += price;
    }

    protected override string NameOfPlace(string place) => $"{reports}_place_{place}";
    protected override void OnPresentTaken() => AdjustEventTable.Track($"{reports}_present_{Claimed}");

    protected override void OnPlacePaid(int place)
    {
        base.OnPlacePaid(place);
        if (paid != null) AnalyticsSdkBridge.TrackEvent("marathon_reward", new() { ["marathon_rank"] = place + 1, ["marathon_cost_amount"] = paid.Value });
    }
}
