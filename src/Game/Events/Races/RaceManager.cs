using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events in which the player competes with a group of players chosen by the server.
/// Won levels bring points, and the player's place at the end brings a prize.
/// </summary>
/// <param name="name">Part of all saved keys. Must stay the same, even if the class is renamed.</param>
/// <param name="category">Number by which the server tells the groups of different races apart.</param>
public abstract partial class RaceManager(string name, int category) : EventManager($"_KeyIsValid_{name}", $"_KeyEndTime_{name}"),
    IStandings, IGroupEvent, ITokenReceiver, IHomeEntrySource
{
    readonly Saved<DateTime> startTime = new($"_KeyStartTime_{name}");
    readonly Saved<int> progress = new($"_KeyProgress_{name}"), ownPlace = new($"_KeyAinRanking_{name}");
    readonly Saved<bool> hasOwnPlace = new($"_KeyHasRanking_{name}"), hasClaimedPrize = new($"_KeyHasReceivePrize_{name}"),
        isResultReported = new($"_KeyHasResult_{name}"), isEndShown = new($"_KeyEndPop_{name}");
    /// <summary>True if the server has sent the ranking after the end of the race, including the player's last points.</summary>
    bool hasFinalRanking;

    static VantrelHelper Servers => VantrelHelper.Instance;

    // ---- defined by each race

    public abstract LevelToken Token { get; }
    public abstract string TokenPicture { get; }
    protected abstract int ScoreOf(GroupMember member);
    /// <summary>Returns the score as the other players see it. The fields have the names of <see cref="VantrelData"/>.</summary>
    protected abstract JsonObject BuildScoreFields();
    public abstract PlacePrize? GetPlacePrize(int place);
    protected abstract ItemChangeReason PrizeReason { get; }
    protected abstract void OnTapped();

    // ---- schedule: in UTC, so that it is the same for all players

    /// <summary>Number of days for which the race waits for the final ranking if the player has no network.</summary>
    const int DaysForFinalRanking = 3;

    protected override int FirstLevel => 25;
    protected override DateTime Now => Clock.UtcNow;
    public DateTime StartTime => startTime;
    /// <summary>Keeps the event after its end until the player has seen the result or claimed the prize.</summary>
    protected override bool IsEndDelayed => HasGroup && !hasClaimedPrize && (CanClaimPrize || !isEndShown);

    public override void Begin(Period period)
    {
        base.Begin(period);
        startTime.Value = period.Start;
    }

    protected override void Reset()
    {
        progress.Value = 0;
        hasOwnPlace.Value = hasClaimedPrize.Value = isResultReported.Value = isEndShown.Value = false;
        (isJoinReported, hasFinalRanking, Ranking) = (false, false, []);
        Servers.LeaveGroup(category);
    }

    /// <summary>True if no place in the ranking can change any more.</summary>
    protected virtual bool IsRankingFinal => hasFinalRanking;

    /// <summary>
    /// Called when the player sees the ranking after the end of the race. If the ranking is final, the event can end.
    /// Otherwise the event waits some days for the final ranking, which may still bring a prize.
    /// </summary>
    public void MarkEndShown()
    {
        // Duration() ignores the sign: an end that was saved while the clock was wrong can also lie in the far future
        if (IsRankingFinal || (Now - EndTime).Duration().TotalDays > DaysForFinalRanking) isEndShown.Value = true;
    }

    // ---- points

    public int Progress
    {
        get => progress;
        protected set => progress.Value = value;
    }

    bool ITokenReceiver.IsOpen => AcceptsPoints;
    protected virtual bool AcceptsPoints => IsRunning;
    public virtual void AddTokens(int count) => Progress += count;

    // ---- the group

    public int Category => category;
    public bool HasGroup => Servers.GetGroupId(category) != "";

    public IReadOnlyList<Ranked> Ranking { get; private set; } = [];
    public int? OwnPlace => HasGroup && hasOwnPlace ? ownPlace.Value : null;

    /// <summary>Raised when the server has sent new scores.</summary>
    public event Action? RankingChanged;

    /// <summary>Requests the current ranking. After the end, the player's last points are sent first.</summary>
    public void Query()
    {
        if (IsEnded && HasGroup) Servers.SyncGroup(this); else Servers.QueryGroupMember(category);
    }

    public void LoadRankList()
    {
        var members = HasGroup ? Servers.GetGroupRankData(category) : [];
        Ranking = [.. Sort(members).Select((member, place) => new Ranked(place, member, ScoreOf(member)))];
        if (Ranking.FirstOrDefault(static player => player.IsMe) is { } own) (ownPlace.Value, hasOwnPlace.Value) = (own.Place, true);
        OnRanked();
        if (HasGroup) Report();
    }

    /// <summary>
    /// Sorts players by score, the best first. Players with equal scores stay in the order in which the server sent them.
    /// </summary>
    protected virtual IEnumerable<GroupMember> Sort(IEnumerable<GroupMember> members) => members.OrderByDescending(ScoreOf);

    protected virtual void OnRanked() { }

    void IGroupEvent.OnGroupLoaded(bool isFinal)
    {
        hasFinalRanking |= isFinal;
        LoadRankList();
        RankingChanged?.Invoke();
    }

    /// <summary>True if players join with a button, false if they join automatically with their first point.</summary>
    protected virtual bool JoinsByTap => false;
    /// <summary>Stage of the race. The server groups only players at the same stage.</summary>
    public virtual int Stage => 0;

    /// <param name="answer">Called with true if the player has joined. If not, a message has already been shown.</param>
    public void Join(Action<bool> answer) => Servers.JoinGroup(category, StartTime, EndTime, BuildJoinFields(), Stage, isIn =>
    {
        if (!isIn) Servers.TellWhyTimeIsInvalid();
        answer(isIn);
    });

    bool IGroupEvent.TakesPart => IsValid && (HasGroup || !JoinsByTap && progress > 0);
    JsonObject IGroupEvent.BuildScoreFields() => BuildScoreFields();
    JsonObject IGroupEvent.BuildJoinFields() => BuildJoinFields();

    JsonObject BuildJoinFields()
    {
        var fields = RemoteDataFieldBuilder.BuildIntroduction();
        foreach (var (name, value) in BuildScoreFields()) fields[name] = value?.DeepClone();
        return fields;
    }

    // ---- the prize

    /// <summary>True if prizes can be claimed: in most races after the end.</summary>
    protected virtual bool IsPrizeDue => IsEnded;
    public override bool CanClaimPrize =>
        IsUnlocked && IsValid && IsPrizeDue && !hasClaimedPrize && OwnPlace is { } place && GetPlacePrize(place) != null;
    protected bool HasClaimed => hasClaimedPrize;

    public virtual RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = GetPlacePrize(ownPlace)!.Goods;
        hasClaimedPrize.Value = true;
        Give(prize, PrizeReason);
        return prize;
    }

    // ---- on the home screen

    HomeSign? IHomeEntrySource.Sign => IsValid
        ? new(CanClaimPrize ? "ui/chest-gold" : TokenPicture, GetRemainingSeconds())
        {
            HasAlert = CanClaimPrize || JoinsByTap && IsRunning && !HasGroup,
            Note = OwnPlace is { } place ? $"{place + 1}" : "",
        }
        : null;

    void IHomeEntrySource.OnTapped() => OnTapped();
}
