using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Weekend event: each newly won level brings a key, and ten keys open a chest.
/// It lasts one to three days, longer for players at higher levels.
/// </summary>
public sealed class KeyActivityManager() : EventManager("zvq_KeyIsValid_KeyActivityManager", "zvq_KeyEndTime_KeyActivityManager"),
    ILevelWonListener, IMapAnimation, IHomeEntrySource
{
    public const int Keys = 10;
    /// <summary>Number of each booster in the chest.</summary>
    const int AmountOfEach = 3;

    static readonly PrizeKind[] BeforeLevels = [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall],
        InLevels = [PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel];

    readonly Saved<int> progress = new("zvq_KeyProgress_KeyActivityManager");
    /// <summary>Keys won since the player was last on the map, where they are shown flying to the event's entry.</summary>
    int keysToShow;

    public static KeyActivityManager Instance => RunningGame.Get<KeyActivityManager>();

    public int Progress => progress;

    // ---- schedule

    protected override int FirstLevel => MiscConfigManager.GetKeyActivityUnlockLevel();
    protected override int MostDays => 3;

    /// <summary>
    /// Returns no new period before the last one would have ended, so that players who open the chest early get only one a weekend.
    /// </summary>
    protected override Period? FindPeriod()
    {
        const int friday = 0, saturday = 1, sunday = 2;
        var level = ProgressManager.Instance.currentLevelIndex;
        var (first, last) = level switch { < 100 => (saturday, saturday), < 500 => (saturday, sunday), _ => (friday, sunday) };
        var today = (Now.DayOfWeek - DayOfWeek.Friday + 7) % 7;
        return !IsEnded || today < first || today > last ? null : Period.UntilNight(Now, last - today);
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

    public override bool CanClaimPrize => IsUnlocked && IsValid && progress >= Keys;

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Goods.Of(lifeMinutes: 30) + Goods.Of(Pick(BeforeLevels), AmountOfEach) + Goods.Of(Pick(InLevels), AmountOfEach);
        Give(prize, ItemChangeReason.KeyActivity);
        End();
        AdjustEventTable.TrackEvent("1_collectkey_complete_act");
        return prize;
    }

    static PrizeKind Pick(PrizeKind[] kinds) => kinds[Dice.Game.Below(kinds.Length)];

    // ---- on the map and the home screen

    /// <summary>Shows the new keys flying to the event's entry. The other animations on the map don't wait for that.</summary>
    bool IMapAnimation.Play(Action done)
    {
        if (keysToShow == 0 || HomeEntry.Of(this) is not { } entry) return false;
        PanelHelper.ShowPanel<KeyActivityCollectWindow>(window => window.Show(keysToShow, entry));
        keysToShow = 0;
        done();
        return true;
    }

    HomeSign? IHomeEntrySource.Sign => GetRemainingSeconds() > 0 || CanClaimPrize
        ? new("ui/event-keys", GetRemainingSeconds()) { HasAlert = CanClaimPrize, Part = progress / (float)Keys }
        : null;

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<KeyActivityWindow>();
}
