using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>
/// Base of the two weekly events for teams. Members win points with levels, and the server adds them up. The best members win
/// prizes. Only one of the two events runs at a time.
/// </summary>
/// <param name="name">Part of all saved keys. Must not change, even if the class is renamed.</param>
/// <param name="placeKey">Key under which the player's place in the team is saved.</param>
public abstract class TeamEventManager(string name, string placeKey) :
    EventManager($"_KeyIsValid_{name}", $"_KeyEndTime_{name}"),
    IStandings, ITeamListener, ITeamPointsSource, ITokenReceiver, IHardLevelBonus, IHomeEntrySource, IMapPopUpSource
{
    readonly Saved<int> unconfirmedPoints = new($"_KeyAddValue_{name}");
    readonly Saved<int> savedStatus = new($"_KeyAinStatus_{name}"), ownPlace = new(placeKey);
    readonly Saved<bool> hasSeenEnd = new($"_KeyEndPop_{name}"), hasReceivePrize = new($"_KeyHasReceivePrize_{name}");
    bool joinPopShown;
    /// <summary>True if the server has sent the standings after the end.</summary>
    bool hasFinalStandings;

    protected static VantrelHelper Servers => VantrelHelper.Instance;
    public static bool HasTeam => TeamDataManager.Instance.HasJoined;

    // ---- differences between the two events

    public abstract LevelToken Token { get; }
    public abstract string TokenPicture { get; }
    /// <summary>Name under which the points are sent to the server.</summary>
    public abstract string Field { get; }
    /// <summary>Days on which the event begins and ends, each time at eight o'clock (UTC).</summary>
    protected abstract (DayOfWeek From, DayOfWeek To) Days { get; }
    /// <summary>Members of the player's team, as the server has sent them last.</summary>
    protected abstract IReadOnlyList<TeamEventMember> Members { get; }
    protected abstract int ScoreOf(VantrelData player);
    /// <summary>Returns the prize for a place among the members with points.</summary>
    public abstract PlacePrize? GetPlacePrize(int place);
    /// <summary>Id of the event on the server. Empty until the server has sent it.</summary>
    protected abstract string EventId { get; set; }
    /// <summary>Names of the window that invites players, and of the one that shows the standings.</summary>
    protected abstract (string Invitation, string Standings) Windows { get; }
    /// <summary>True if the window with the standings should open by itself.</summary>
    protected virtual bool HasNews => IsEnded;
    public abstract void OnTapped();
    public abstract void Query();
    public abstract RewardBundle ClaimPrize();

    // ---- time, which is the same for all players

    protected override int FirstLevel => 25;
    protected override int MaxDays => 4;
    protected override DateTime Now => Clock.UtcNow;

    protected override Period? FindPeriod() =>
        Managers.All<TeamEventManager>().Any(static other => other.IsValid)
            ? null
            : Period.Weekly(Now, minMinutes: 6, Days.From, Days.To);

    /// <summary>Keeps the event after its end, until the player has seen the standings and claimed all prizes.</summary>
    protected override bool IsEndDelayed => CanClaimPrize || !hasSeenEnd || PanelHelper.GetPanel(Windows.Standings) is { Shown: true };

    protected override void Reset()
    {
        (hasSeenEnd.Value, hasReceivePrize.Value, joinPopShown, hasFinalStandings) = (false, false, false, false);
        (AinStatus, Ranking, EventId) = (TeamEventStatus.none, [], "");
    }

    /// <summary>
    /// Requests the event's id while it runs. Without the id, the server sends the standings of the current event, which may be
    /// the next one when the player comes back.
    /// </summary>
    public override void OnMapEntered()
    {
        if (IsRunning && HasTeam && EventId == "") Query();
    }

    /// <summary>
    /// Remembers that the player has seen the final standings. Without a network, the window may have shown older ones, which
    /// doesn't count.
    /// </summary>
    public void MarkEndShown()
    {
        if (hasFinalStandings || !HasTeam) hasSeenEnd.Value = true;
    }

    // ---- points

    bool ITokenReceiver.IsOpen => IsRunning && HasTeam && AcceptsPoints;
    protected virtual bool AcceptsPoints => true;
    public virtual void AddTokens(int count) => unconfirmedPoints.Value += count;

    /// <summary>
    /// Points that the server has not confirmed yet. If they can't be sent before the next event, they count for that one.
    /// </summary>
    public int Pending => IsValid ? unconfirmedPoints : 0;
    public void OnSent(int count)
    {
        unconfirmedPoints.Value -= count;
        Query();                                             // the points may have opened a chest
    }

    // ---- the members

    /// <summary>Members with points, the best one first; then members without points; then those who joined too late.</summary>
    public IReadOnlyList<TeamMate> Ranking { get; private set; } = [];
    IReadOnlyList<Ranked> IStandings.Ranking => Ranking;
    public event Action? RankingChanged;

    /// <summary>Status of the player in the event.</summary>
    public TeamEventStatus AinStatus
    {
        get => (TeamEventStatus)savedStatus.Value;
        private set => savedStatus.Value = (int)value;
    }

    /// <summary>Place of the player among the members with points, or null.</summary>
    public int? OwnPlace => AinStatus == TeamEventStatus.normal ? ownPlace.Value : null;
    protected PlacePrize? OwnPlacePrize => OwnPlace is { } place ? GetPlacePrize(place) : null;

    /// <summary>Reads the standings. Members with equal points keep the order of the server.</summary>
    public virtual void LoadRankList()
    {
        var members = from member in Members
                      let score = ScoreOf(member.userData)
                      let status = StatusOf(member, score)
                      orderby status, score descending
                      select (member, score, status);
        Ranking = [.. members.Select(static (entry, place) => new TeamMate(place, PlayerOf(entry.member), entry.score, entry.status))];
        AinStatus = TeamEventStatus.none;
        if (Ranking.FirstOrDefault(static mate => mate.IsMe) is { } own) (ownPlace.Value, AinStatus) = (own.Place, own.Status);

        static TeamEventStatus StatusOf(TeamEventMember member, int score)
        {
            if (member.isBan) return TeamEventStatus.no_join;
            return score < 1 ? TeamEventStatus.no_contribution : TeamEventStatus.normal;
        }

        static GroupMember PlayerOf(TeamEventMember member) =>
            new(member.userIdMd5, member.userData, IsMe: member.userIdMd5 == Servers.UserIdMD5);
    }

    /// <summary>Forgets the standings of the old team. A prize that the player has not claimed there is lost.</summary>
    public virtual void OnTeamChanged() => LoadRankList();

    void ITeamListener.OnStandingsReceived(bool isNew)
    {
        hasFinalStandings |= isNew && IsEnded;
        LoadRankList();
        RankingChanged?.Invoke();
    }

    // ---- prizes

    protected bool HasReceivePrize
    {
        get => hasReceivePrize;
        set => hasReceivePrize.Value = value;
    }

    // ---- windows and entry on the home screen

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(Windows.Invitation, () => IsRunning && !HasTeam && !joinPopShown) { Before = () => joinPopShown = true },
        // players without a team see the window once, because it explains the advantages of a team
        new(Windows.Standings, () => IsValid && HasNews && (HasTeam || !hasSeenEnd || CanClaimPrize)),
    ];

    HomeSign? IHomeEntrySource.Sign => IsValid && StandsOnHome
        ? new(CanClaimPrize ? "ui/chest-gold" : TokenPicture, GetRemainingSeconds()) { HasAlert = CanClaimPrize || !HasTeam }
        : null;
    protected virtual bool StandsOnHome => true;
}

/// <summary>Status of a member in an event. The numbers are saved. Members are listed in this order.</summary>
public enum TeamEventStatus { none, normal, no_contribution, no_join }

/// <summary>Member of the player's team in the standings of an event.</summary>
public sealed record TeamMate(int Place, GroupMember Member, int Score, TeamEventStatus Status) : Ranked(Place, Member, Score);
