using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>
/// Base of the two weekly events that a team plays together. Won levels bring points; a server adds up those of all members, and the best of
/// them win something of their own. One event begins only when the other one is over.
/// </summary>
/// <param name="name">Part of all its saved keys: it stays, even if the class gets another name.</param>
/// <param name="placeKey">Under it the player's place in the team is saved.</param>
public abstract class TeamEventManager(string name, string placeKey) :
    EventManager($"_KeyIsValid_{name}", $"_KeyEndTime_{name}"), IStandings, IPlaysForTeam, IAddsToTeam, ITakesTokens, IPaysByHardness, IStandsOnHome, IOpensOnMap
{
    readonly Saved<int> addValue = new($"_KeyAddValue_{name}"), ainStatus = new($"_KeyAinStatus_{name}"), ownPlace = new(placeKey);
    readonly Saved<bool> endPop = new($"_KeyEndPop_{name}"), hasReceivePrize = new($"_KeyHasReceivePrize_{name}");
    bool joinPopShown;
    /// <summary>A server has told how it ended.</summary>
    bool isSettled;

    protected static VantrelHelper Servers => VantrelHelper.Instance;
    public static bool HasTeam => TeamDataManager.Instance.HasJoined;

    // ---- what each of them says

    public abstract LevelToken Token { get; }
    public abstract string TokenPicture { get; }
    /// <summary>The name under which a server counts the points.</summary>
    public abstract string Field { get; }
    /// <summary>It lasts from one to the other, each time at eight.</summary>
    protected abstract (DayOfWeek From, DayOfWeek To) Days { get; }
    /// <summary>The members of the player's team, as far as the server has told.</summary>
    protected abstract IReadOnlyList<TeamEventMember> Members { get; }
    protected abstract int ScoreOf(VantrelData player);
    /// <summary>The prize of a place among the members who have helped.</summary>
    public abstract PlacePrize? GetPlacePrize(int place);
    /// <summary>That of the server, which still knows it when the next one runs. Empty until it has told.</summary>
    protected abstract string EventId { get; set; }
    /// <summary>The names of the window that invites, and of the one that shows how it stands.</summary>
    protected abstract (string Invitation, string Standings) Windows { get; }
    /// <summary>The player should see how it went, or what can be had.</summary>
    protected virtual bool HasNews => IsEnded;
    public abstract void OnTapped();
    public abstract void OnTeamChanged();
    public abstract void Query();
    public abstract RewardBundle ClaimPrize();

    // ---- its time: all players have the same

    protected override int FirstLevel => 25;
    protected override DateTime Now => Clock.UtcNow;

    protected override Period? FindPeriod() =>
        Managers.All<TeamEventManager>().Any(static other => other.IsValid) ? null : Period.Weekly(Now, leastMinutes: 6, Days.From, Days.To);

    /// <summary>It also lasts while the player looks at its ranking.</summary>
    protected override bool HoldsOn => CanClaimPrize || !endPop || PanelHelper.GetPanel(Windows.Standings) is { Shown: true };

    protected override void Reset()
    {
        (endPop.Value, hasReceivePrize.Value, joinPopShown, isSettled) = (false, false, false, false);
        (AinStatus, Ranking, EventId) = (TeamEventStatus.none, [], "");
    }

    /// <summary>Who looks only when the next one runs would else be shown that one.</summary>
    public override void OnMapEntered()
    {
        if (IsRunning && HasTeam && EventId == "") Query();
    }

    /// <summary>Who was shown old standings, for lack of a network, hasn't seen what was won.</summary>
    public void MarkEndShown()
    {
        if (isSettled || !HasTeam) endPop.Value = true;
    }

    // ---- points

    bool ITakesTokens.IsOpen => IsRunning && HasTeam && TakesPoints;
    protected virtual bool TakesPoints => true;
    public virtual void AddTokens(int count) => addValue.Value += count;

    /// <summary>Those that no server knows yet. They outlast the event: the next one counts them.</summary>
    public int Pending => IsValid ? addValue : 0;
    public void OnSent(int count)
    {
        addValue.Value -= count;
        Query();                                             // it may have opened a chest
    }

    // ---- the members

    /// <summary>The best one first, then those who have still to begin, then those who came too late.</summary>
    public IReadOnlyList<TeamMate> Ranking { get; private set; } = [];
    IReadOnlyList<Ranked> IStandings.Ranking => Ranking;
    public event Action? RankingChanged;

    /// <summary>The player's own.</summary>
    public TeamEventStatus AinStatus
    {
        get => (TeamEventStatus)ainStatus.Value;
        private set => ainStatus.Value = (int)value;
    }

    /// <summary>Among those who have helped.</summary>
    public int? OwnPlace => AinStatus == TeamEventStatus.normal ? ownPlace.Value : null;
    protected PlacePrize? OwnPlacePrize => OwnPlace is { } place ? GetPlacePrize(place) : null;

    /// <summary>Who has as many points as another stays behind, in the order in which the server named them.</summary>
    public virtual void LoadRankList()
    {
        var members = from member in Members
                      let score = ScoreOf(member.userData)
                      let status = member.isBan ? TeamEventStatus.no_join : score < 1 ? TeamEventStatus.no_contribution : TeamEventStatus.normal
                      orderby status, score descending
                      select (member, score, status);
        Ranking = [.. members.Select(static (one, place) =>
            new TeamMate(place, new(one.member.userIdMd5, one.member.userData, IsMe: one.member.userIdMd5 == Servers.UserIdMD5), one.score, one.status))];
        AinStatus = TeamEventStatus.none;
        if (Ranking.FirstOrDefault(static mate => mate.IsMe) is { } own) (ownPlace.Value, AinStatus) = (own.Place, own.Status);
    }

    void IPlaysForTeam.OnStandingsReceived(bool isNew)
    {
        isSettled |= isNew && IsEnded;
        LoadRankList();
        RankingChanged?.Invoke();
    }

    // ---- prizes

    protected bool HasReceivePrize
    {
        get => hasReceivePrize;
        set => hasReceivePrize.Value = value;
    }

    // ---- where it shows

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
    [
        new(Windows.Invitation, () => IsRunning && !HasTeam && !joinPopShown) { Before = () => joinPopShown = true },
        new(Windows.Standings, () => IsValid && HasNews && (HasTeam || !endPop || CanClaimPrize)),        // who is in none reads once what a team is good for
    ];

    HomeSign? IStandsOnHome.Sign => IsValid && StandsOnHome ? new(CanClaimPrize ? "ui/chest-gold" : TokenPicture, GetRemainingSeconds()) { Calls = CanClaimPrize || !HasTeam } : null;
    protected virtual bool StandsOnHome => true;
}

/// <summary>How somebody takes part. The numbers are saved, and members are listed in this order.</summary>
public enum TeamEventStatus { none, normal, no_contribution, no_join }

/// <summary>A member of the player's team in one of its events.</summary>
public sealed record TeamMate(int Place, GroupMember Member, int Score, TeamEventStatus Status) : Ranked(Place, Member, Score);
