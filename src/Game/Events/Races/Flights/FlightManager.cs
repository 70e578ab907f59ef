using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of races to a finish, which takes a number of won levels. The first players to arrive can claim their prizes at once. Each race
/// runs on every second weekend; when it is over for the player, the next one may begin on the same weekend. The player joins by a tap.
/// </summary>
/// <param name="winners">Number of players who win a prize.</param>
/// <param name="weeks">Weeks in which the race runs: 0 for even ones, 1 for odd ones.</param>
public abstract partial class FlightManager(string name, int category, int winners, int weeks)
    : RaceManager(name, category), IMapPopUpSource, IHomeEntrySource
{
    static readonly string[] Places = ["1st", "2nd", "3rd"];

    /// <summary>Ids of the players who have arrived, by place. Their places are final, whatever scores come later.</summary>
    readonly Saved<string>[] finishers = [.. Places.Take(winners).Select(place => new Saved<string>($"_Key_{place}_UserId_{name}"))];
    /// <summary>Time of the player's last win. Of two players with as many wins, the earlier one is ahead.</summary>
    readonly Saved<DateTime> wonAt = new($"_KeyProgressTime_{name}");
    bool wasOffered;

    // ---- defined by each race

    /// <summary>Number of won levels that leads to the finish.</summary>
    public abstract int Target { get; }
    /// <summary>Names of the windows that invite to the race and that show it.</summary>
    public abstract (string Invitation, string Flight) Windows { get; }
    /// <summary>Text that says how many wins are left to the finish.</summary>
    protected abstract string HintText { get; }
    protected abstract int WinsOf(VantrelData player);
    protected abstract string WonAtOf(VantrelData player);

    // ---- schedule

    protected override Period? FindPeriod()
    {
        var otherRuns = Managers.All<FlightManager>().Any(other => other != this && other.IsValid);
        if (otherRuns || Period.Weekly(Now, minMinutes: 61, DayOfWeek.Friday, DayOfWeek.Monday) is not { } weekend) return null;
        return GameUtils.WeekParity(weekend.Start) == weeks ? weekend : null;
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

    protected override bool AcceptsPoints => IsRunning && HasGroup && Progress < Target;

    public override void AddTokens(int count)
    {
        if (count > 0) SetWins(Progress + count);
    }

    protected void SetWins(int wins) => (Progress, wonAt.Value) = (wins, Clock.UtcNow);

    protected JsonObject BuildWins(string wins, string time) => new() { [wins] = Progress, [time] = VantrelData.Dt2Str(wonAt) };

    // ---- the group

    protected sealed override bool JoinsByTap => true;

    /// <summary>Wins of each racer when the player last saw the race, by user id.</summary>
    public Dictionary<string, int> LastSeen { get; } = [];

    /// <summary>True when all winners are known.</summary>
    bool IsDecided => Array.TrueForAll(finishers, static finisher => finisher != "");
    /// <summary>True if the player is one of the winners.</summary>
    bool HasArrived => HasGroup && Array.Exists(finishers, static finisher => finisher == VantrelHelper.Instance.UserIdMD5);

    public FlightState State =>
        HasArrived ? FlightState.Arrived
        : IsDecided ? FlightState.Lost
        : IsEnded ? FlightState.Ended
        : FlightState.Flying;

    int FinishOf(GroupMember member) =>
        Array.FindIndex(finishers, finisher => finisher == member.UserId) is >= 0 and var place ? place : int.MaxValue;

    protected sealed override int ScoreOf(GroupMember member) =>
        FinishOf(member) < winners ? Target : Math.Min(WinsOf(member.Player), Target);

    protected sealed override IEnumerable<GroupMember> Sort(IEnumerable<GroupMember> members) =>
        members.OrderBy(FinishOf).ThenByDescending(ScoreOf).ThenBy(member => VantrelData.Str2Dt(WonAtOf(member.Player)));

    protected sealed override void OnRanked()
    {
        foreach (var racer in Ranking.Take(winners))
            if (racer.Score == Target) finishers[racer.Place].Value = racer.Member.UserId;
    }

    protected sealed override bool IsPlaceSettled => HasArrived;
    protected sealed override bool IsRankingFinal => IsDecided || base.IsRankingFinal;

    // ---- on the map and the home screen

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(Windows.Invitation, () => MayInvite)
        {
            Before = () => wasOffered = true,
            SetUp = static (window, map) => ((JoinWindow)window).SetOnJoining(map.FinishChainStay),
        },
        new(Windows.Flight, () => IsValid && HasGroup && (IsOver || HasArrived)),
    ];

    void IHomeEntrySource.DecorateEntry(Node entry) => entry.Attach(new Leaping());

    /// <summary>Says how many wins are left when there are three or fewer.</summary>
    (string, int)? IHomeEntrySource.Hint => Target - Progress is >= 1 and <= 3 and var left ? (HintText, left) : null;

    /// <summary>True if the player should be invited, which happens once for each race.</summary>
    bool MayInvite => IsRunning && !HasGroup && !wasOffered;

    protected override void OnTapped()
    {
        if (HasGroup) PanelHelper.ShowPanel(Windows.Flight, window => window.SetOnClosed(OfferNext));
        else PanelHelper.ShowPanel(Windows.Invitation);
    }

    /// <summary>Called when the window of a race closes. Invites to the next race if that has begun.</summary>
    void OfferNext()
    {
        if (!MayInvite) return;
        wasOffered = true;
        PanelHelper.ShowPanel(Windows.Invitation);
    }
}

/// <summary>State of a race, from the player's point of view.</summary>
public enum FlightState { Flying, Arrived, Lost, Ended }
