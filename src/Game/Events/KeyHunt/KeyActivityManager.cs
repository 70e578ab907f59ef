using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>At the weekend each new level that is won brings a key, and ten of them open a chest. The further a player is, the longer is the weekend.</summary>
public sealed class KeyActivityManager() : EventManager("zvq_KeyIsValid_KeyActivityManager", "zvq_KeyEndTime_KeyActivityManager"), IWinsWithLevel, IPlaysOnMap, IStandsOnHome
{
    public const int Keys = 10;
    /// <summary>The chest holds so many of each booster in it.</summary>
    const int OfEach = 3;

    static readonly PrizeKind[] BeforeLevels = [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall],
        InLevels = [PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel];

    readonly Saved<int> progress = new("zvq_KeyProgress_KeyActivityManager");
    /// <summary>Keys that the map has still to bring to their place.</summary>
    int notShown;

    public static KeyActivityManager Instance => RunningGame.Get<KeyActivityManager>();

    public int Progress => progress;

    // ---- its weekend

    protected override int FirstLevel => MiscConfigManager.GetKeyActivityUnlockLevel();
    protected override int MostDays => 3;

    /// <summary>Once a weekend: who opens the chest early waits until the last one would have ended.</summary>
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

    protected override void Reset() => progress.Value = notShown = 0;

    void IWinsWithLevel.OnLevelWon(int stars)
    {
        if (!IsValid) return;
        progress.Value++;
        notShown++;
    }

    // ---- its chest

    public override bool CanClaimPrize => IsUnlocked && IsValid && progress >= Keys;

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Goods.Of(lifeMinutes: 30) + Goods.Of(Pick(BeforeLevels), OfEach) + Goods.Of(Pick(InLevels), OfEach);
        Give(prize, ItemChangeReason.KeyActivity);
        End();
        AdjustEventTable.TrackEvent("1_collectkey_complete_act");
        return prize;
    }

    static PrizeKind Pick(PrizeKind[] kinds) => kinds[Dice.Game.Below(kinds.Length)];

    // ---- where it shows

    /// <summary>The keys of the last level fly to their place. Nobody waits for them.</summary>
    bool IPlaysOnMap.Play(Action done)
    {
        if (notShown == 0 || HomeEntry.Of(this) is not { } entry) return false;
        PanelHelper.ShowPanel<KeyActivityCollectWindow>(window => window.Show(notShown, entry));
        notShown = 0;
        done();
        return true;
    }

    HomeSign? IStandsOnHome.Sign => GetRemainingSeconds() > 0 || CanClaimPrize
        ? new("ui/event-keys", GetRemainingSeconds()) { Calls = CanClaimPrize, Part = progress / (float)Keys }
        : null;

    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<KeyActivityWindow>();
}
