using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of races to a finish: the first players who win a certain number of levels get prizes,
/// which they can claim at once. Each race takes place on every second weekend. When it is
/// over for the player, another one can begin on the same weekend. Players join with a button.
/// </summary>
/// <param name="winners">Number of players who win a prize.</param>
/// <param name="weeks">Weeks in which the race runs: 0 for even ones, 1 for odd ones.</param>
public abstract partial class FlightManager(string name, int category, int winners, int weeks)
    : RaceManager(name, category), ITokenReceiver, IMapPopUpSource, IHomeEntrySource
{
    static readonly string[] Places = ["1st", "2nd", "3rd"];

    /// <summary>
    /// Ids of the players who have won a prize, by place. These places never change, even if the server later sends other scores.
    /// </summary>
    readonly Saved<string>[] finishers = [.. Places.Take(winners).Select(place => new Saved<string>($"_Key_{place}_UserId_{name}"))];
    /// <summary>Time of the player's last win. Of two players with equal scores, the one with the earlier time is ahead.</summary>
    readonly Saved<DateTime> wonAt = new($"_KeyProgressTime_{name}");
    bool wasOffered;

    // ---- defined by each race

    /// <summary>Number of levels that a player has to win to finish.</summary>
    public abstract int Target { get; }
    /// <summary>Names of two windows: the invitation to the race, and the race itself.</summary>
    public abstract (string Invitation, string Flight) Windows { get; }
    /// <summary>Key of the text that says how many wins are missing.</summary>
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
    bool ITokenReceiver.CountsLevels => true;

    public override void AddTokens(int count)
    {
        if (count > 0) SetWins(Progress + count);
    }

    protected void SetWins(int wins) => (Progress, wonAt.Value) = (wins, Clock.UtcNow);

    protected JsonObject BuildWins(string wins, string time) => new() { [wins] = Progress, [time] = VantrelData.Dt2Str(wonAt) };

    // ---- the group

    protected sealed override bool JoinsByTap => true;

    /// <summary>Score of each racer when the player last saw the race, by user id.</summary>
    public Dictionary<string, int> LastSeen { get; } = [];

    /// <summary>True when all winners are known.</summary>
    bool IsDecided => Array.TrueForAll(finishers, static finisher => finisher != "");
    /// <summary>True if the player is one of the winners.</summary>
    bool HasWon => HasGroup && Array.Exists(finishers, static finisher => finisher == VantrelHelper.Instance.UserIdMD5);

    public FlightState State =>
        HasWon ? FlightState.Won
        : IsDecided ? FlightState.Lost
        : IsEnded ? FlightState.Ended
        : FlightState.Flying;

    /// <summary>Returns the place of a player who has finished, and a very large number for all other players.</summary>
    int FinalPlaceOf(GroupMember member) =>
        Array.FindIndex(finishers, finisher => finisher == member.UserId) is >= 0 and var place ? place : int.MaxValue;

    protected sealed override int ScoreOf(GroupMember member) =>
        FinalPlaceOf(member) < winners ? Target : Math.Min(WinsOf(member.Player), Target);

    protected sealed override IEnumerable<GroupMember> Sort(IEnumerable<GroupMember> members) =>
        members.OrderBy(FinalPlaceOf).ThenByDescending(ScoreOf).ThenBy(member => VantrelData.Str2Dt(WonAtOf(member.Player)));

    protected sealed override void OnRanked()
    {
        foreach (var racer in Ranking.Take(winners))
            if (racer.Score == Target) finishers[racer.Place].Value = racer.Member.UserId;
    }

    protected sealed override bool IsPrizeDue => HasWon;
    protected sealed override bool IsRankingFinal => IsDecided || base.IsRankingFinal;

    // ---- on the map and the home screen

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(Windows.Invitation, () => MayInvite)
        {
            Before = () => wasOffered = true,
            SetUp = static (window, map) => ((JoinWindow)window).SetOnJoining(map.FinishChainStay),
        },
        new(Windows.Flight, () => IsValid && HasGroup && (IsOver || HasWon)),
    ];

    void IHomeEntrySource.DecorateEntry(Node entry) => entry.Attach(new Leaping());

    /// <summary>Says how many wins are missing, if there are at most three.</summary>
    (string, int)? IHomeEntrySource.Hint => Target - Progress is >= 1 and <= 3 and var missing ? (HintText, missing) : null;

    /// <summary>True if the player can join and hasn't been invited to this race yet.</summary>
    bool MayInvite => IsRunning && !HasGroup && !wasOffered;

    protected override void OnTapped()
    {
        if (HasGroup) PanelHelper.ShowPanel(Windows.Flight, window => window.SetOnClosed(OfferNext));
        else PanelHelper.ShowPanel(Windows.Invitation);
    }

    /// <summary>Called when the window of the race closes. If the next race has begun, invites the player to it.</summary>
    void OfferNext()
    {
        if (!MayInvite) return;
        wasOffered = true;
        PanelHelper.ShowPanel(Windows.Invitation);
    }
}

/// <summary>State of a race, from the player's point of view.</summary>
public enum FlightState { Flying, Won, Lost, Ended }
