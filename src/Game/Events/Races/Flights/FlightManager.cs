using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of races with a finish. Whoever has won so many levels is there, and the first ones take their prizes at once. Every second weekend
/// each of them flies; when a flight is over, the next one may begin on the same weekend. The player joins by a tap.
/// </summary>
/// <param name="winners">So many win something.</param>
/// <param name="weeks">The even ones, 0, or the odd ones, 1.</param>
public abstract partial class FlightManager(string name, int category, int winners, int weeks) : RaceManager(name, category), IOpensOnMap, IStandsOnHome
{
    static readonly string[] Places = ["1st", "2nd", "3rd"];

    /// <summary>The players who have arrived, in this order. They keep their places, whatever the others tell later.</summary>
    readonly Saved<string>[] finishers = [.. Places.Take(winners).Select(place => new Saved<string>($"_Key_{place}_UserId_{name}"))];
    /// <summary>Of two with as many wins the one is ahead who had them first.</summary>
    readonly Saved<DateTime> wonAt = new($"_KeyProgressTime_{name}");
    bool wasOffered;

    // ---- what each flight says

    /// <summary>So many won levels lead to the finish.</summary>
    public abstract int Target { get; }
    /// <summary>The names of the window that invites, and of the one that shows the flight.</summary>
    public abstract (string Invitation, string Flight) Windows { get; }
    /// <summary>How many wins are left.</summary>
    protected abstract string HintText { get; }
    protected abstract int WinsOf(VantrelData player);
    protected abstract string WonAtOf(VantrelData player);

    // ---- its time

    protected override Period? FindPeriod()
    {
        if (Managers.All<FlightManager>().Any(other => other != this && other.IsValid)) return null;             // a prize of the other one waits
        return Period.Weekly(Now, leastMinutes: 61, DayOfWeek.Friday, DayOfWeek.Monday) is { } weekend && GameUtils.WeekParity(weekend.Start) == weeks ? weekend : null;
    }

    public override bool IsOver => IsEnded || HasClaimed || IsDecided;

    protected override void Reset()
    {
        base.Reset();
        foreach (var finisher in finishers) finisher.Value = "";
        wasOffered = false;
        LastSeen.Clear();
    }

    // ---- wins

    protected override bool TakesPoints => IsRunning && HasGroup && Progress < Target;

    public override void AddTokens(int count)
    {
        if (count > 0) SetWins(Progress + count);
    }

    protected void SetWins(int wins) => (Progress, wonAt.Value) = (wins, Clock.UtcNow);

    protected JsonObject BuildWins(string wins, string time) => new() { [wins] = Progress, [time] = VantrelData.Dt2Str(wonAt) };

    // ---- the others

    protected sealed override bool JoinsByTap => true;

    /// <summary>The wins that each racer had when the player last looked, by their ids.</summary>
    public Dictionary<string, int> LastSeen { get; } = [];

    /// <summary>All winners are known.</summary>
    bool IsDecided => Array.TrueForAll(finishers, static finisher => finisher != "");
    /// <summary>The player is one of them.</summary>
    bool HasArrived => HasGroup && Array.Exists(finishers, static finisher => finisher == VantrelHelper.Instance.UserIdMD5);

    public FlightState State => HasArrived ? FlightState.Arrived : IsDecided ? FlightState.Lost : IsEnded ? FlightState.Ended : FlightState.Flying;

    int FinishOf(GroupMember member) => Array.FindIndex(finishers, finisher => finisher == member.UserId) is >= 0 and var place ? place : int.MaxValue;

    protected sealed override int ScoreOf(GroupMember member) => FinishOf(member) < winners ? Target : Math.Min(WinsOf(member.Player), Target);

    protected sealed override IEnumerable<GroupMember> Sort(IEnumerable<GroupMember> members) =>
        members.OrderBy(FinishOf).ThenByDescending(ScoreOf).ThenBy(member => VantrelData.Str2Dt(WonAtOf(member.Player)));

    protected sealed override void OnRanked()
    {
        foreach (var racer in Ranking.Take(winners))
            if (racer.Score == Target) finishers[racer.Place].Value = racer.Member.UserId;
    }

    protected sealed override bool IsPlaceSettled => HasArrived;

    // ---- where it shows

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
    [
        new(Windows.Invitation, () => MayInvite) { Before = () => wasOffered = true, SetUp = static (window, map) => ((JoinWindow)window).SetOnJoining(map.FinishChainStay) },
        new(Windows.Flight, () => IsValid && HasGroup && (IsOver || HasArrived)),
    ];

    void IStandsOnHome.Enliven(Node entry) => entry.Attach(new Leaping());

    /// <summary>The last steps are counted.</summary>
    (string, int)? IStandsOnHome.Hint => Target - Progress is >= 1 and <= 3 and var left ? (HintText, left) : null;

    /// <summary>The player is invited once for each flight.</summary>
    bool MayInvite => IsRunning && !HasGroup && !wasOffered;

    protected override void OnTapped()
    {
        if (HasGroup) PanelHelper.ShowPanel(Windows.Flight, window => window.SetOnClosed(OfferNext));
        else PanelHelper.ShowPanel(Windows.Invitation);
    }

    /// <summary>With the end of one flight the next may have begun.</summary>
    void OfferNext()
    {
        if (!MayInvite) return;
        wasOffered = true;
        PanelHelper.ShowPanel(Windows.Invitation);
    }
}

/// <summary>How a flight stands for the player.</summary>
public enum FlightState { Flying, Arrived, Lost, Ended }
