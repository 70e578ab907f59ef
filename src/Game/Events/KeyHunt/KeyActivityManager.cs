using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Weekend event in which each new level that the player wins brings a key, and ten keys open a chest. Depending on the player's level, it
/// runs on one, two or three days.
/// </summary>
public sealed class KeyActivityManager() : EventManager("zvq_KeyIsValid_KeyActivityManager", "zvq_KeyEndTime_KeyActivityManager"),
    ILevelWonListener, IMapAnimation, IHomeEntrySource
{
    public const int NeededKeys = 10;
    /// <summary>The chest contains one kind of start booster and one of in-level booster, and this number of each.</summary>
    const int BoosterCount = 3;

    static readonly PrizeKind[]
        StartBoosters = [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall],
        InLevelBoosters = [PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel];

    readonly Saved<int> progress = new("zvq_KeyProgress_KeyActivityManager");
    /// <summary>Number of won keys that the map still has to show. They fly to the event's entry there.</summary>
    int keysToShow;

    public static KeyActivityManager Instance => RunningGame.Get<KeyActivityManager>();

    public int Progress => progress;

    // ---- when it runs

    protected override int FirstLevel => MiscConfigManager.GetKeyActivityUnlockLevel();
    protected override int MaxDays => 3;

    /// <summary>
    /// Returns the rest of the event's days. There is one chest a weekend: a player who opens it early gets no new period before
    /// the <see cref="EventManager.EndTime"/> of the old one.
    /// </summary>
    protected override Period? FindPeriod()
    {
        const int friday = 0, saturday = 1, sunday = 2;      // unlike in DayOfWeek, Sunday comes last
        var level = ProgressManager.Instance.currentLevelIndex;
        var (first, last) = level switch { < 100 => (saturday, saturday), < 500 => (saturday, sunday), _ => (friday, sunday) };
        var today = (Now.DayOfWeek - DayOfWeek.Friday + 7) % 7;
        return !IsEnded || today < first || today > last ? null : Period.UntilMidnight(Now, last - today);
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        AdjustEventTable.TrackEvent("1_collectkey_star_act");
    }

    protected override void Reset() => progress.Value = keysToShow = 0;

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (!IsValid) return;
        progress.Value++;
        keysToShow++;
    }

    // ---- prize

    public override bool CanClaimPrize => IsUnlocked && IsValid && progress >= NeededKeys;

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Goods.Of(lifeMinutes: 30) + Goods.Of(Pick(StartBoosters), BoosterCount) + Goods.Of(Pick(InLevelBoosters), BoosterCount);
        Give(prize, ItemChangeReason.KeyActivity);
        End();
        AdjustEventTable.TrackEvent("1_collectkey_complete_act");
        return prize;
    }

    static PrizeKind Pick(PrizeKind[] kinds) => kinds[Dice.Game.Below(kinds.Length)];

    // ---- on the map and the home screen

    /// <summary>
    /// Lets the new keys fly to the event's entry. Calls <paramref name="done"/> at once, so that nothing waits for them.
    /// </summary>
    bool IMapAnimation.Play(Action done)
    {
        if (keysToShow == 0 || HomeEntry.Of(this) is not { } entry) return false;
        PanelHelper.ShowPanel<KeyActivityCollectWindow>(window => window.Show(keysToShow, entry));
        keysToShow = 0;
        done();
        return true;
    }

    HomeSign? IHomeEntrySource.Sign => GetRemainingSeconds() > 0 || CanClaimPrize
        ? new("ui/event-keys", GetRemainingSeconds()) { HasAlert = CanClaimPrize, Part = progress / (float)NeededKeys }
        : null;

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<KeyActivityWindow>();
}
