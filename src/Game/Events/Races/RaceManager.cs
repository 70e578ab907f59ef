using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events in which the player competes with a group that a server has put together.
/// Won levels bring points, and the player's place at the end brings a prize.
/// </summary>
/// <param name="name">Part of all saved keys. Must stay the same, even if the class is renamed.</param>
/// <param name="category">Number by which the server tells the groups of different races apart.</param>
public abstract partial class RaceManager(string name, int category) : EventManager($"_KeyIsValid_{name}", $"_KeyEndTime_{name}"),
    IStandings, IGroupEvent, ITokenReceiver, IHomeEntrySource
{
    readonly Saved<DateTime> startTime = new($"_KeyStartTime_{name}");
    readonly Saved<int> progress = new($"_KeyProgress_{name}"), ownPlace = new($"_KeyAinRanking_{name}");
    readonly Saved<bool> hasRanking = new($"_KeyHasRanking_{name}"), hasReceivePrize = new($"_KeyHasReceivePrize_{name}"),
        hasResult = new($"_KeyHasResult_{name}"), endPop = new($"_KeyEndPop_{name}");
    /// <summary>True when the server has sent the ranking with the last points of the player.</summary>
    bool hasFinalRanking;

    static VantrelHelper Servers => VantrelHelper.Instance;

    // ---- defined by each race

    public abstract LevelToken Token { get; }
    public abstract string TokenPicture { get; }
    protected abstract int ScoreOf(GroupMember member);
    /// <summary>Fields that the other players see, with the names that they have in <see cref="VantrelData"/>.</summary>
    protected abstract JsonObject BuildScoreFields();
    public abstract PlacePrize? GetPlacePrize(int place);
    protected abstract ItemChangeReason PrizeReason { get; }
    protected abstract void OnTapped();

    // ---- schedule: in UTC, so that it is the same for all players

    /// <summary>Days after the end in which a player without a network can still get the final ranking.</summary>
    const int DaysForFinalRanking = 3;

    protected override int FirstLevel => 25;
    protected override DateTime Now => Clock.UtcNow;
    public DateTime StartTime => startTime;
    /// <summary>Keeps the event after its end until the player has seen the result or claimed the prize.</summary>
    protected override bool IsEndDelayed => HasGroup && !hasReceivePrize && (CanClaimPrize || !endPop);

    public override void Begin(Period period)
    {
        base.Begin(period);
        startTime.Value = period.Start;
    }

    protected override void Reset()
    {
        (progress.Value, hasRanking.Value, hasReceivePrize.Value, hasResult.Value, endPop.Value) = (0, false, false, false, false);
        (hasJoined, hasFinalRanking, Ranking) = (false, false, []);
        Servers.LeaveGroup(category);
    }

    /// <summary>True if the player's place can't change any more.</summary>
    protected virtual bool IsRankingFinal => hasFinalRanking;

    /// <summary>
    /// Marks the end as seen, if the ranking is final. Without a network the player has seen an old one, and the race waits for some days.
    /// An end that is far away was set while the clock was wrong: the race doesn't wait then.
    /// </summary>
    public void MarkEndShown()
    {
        if (IsRankingFinal || (Now - EndTime).Duration().TotalDays > DaysForFinalRanking) endPop.Value = true;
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
    public int? OwnPlace => HasGroup && hasRanking ? ownPlace.Value : null;

    /// <summary>Raised when a server has sent new scores.</summary>
    public event Action? RankingChanged;

    public void Query()
    {
        if (IsEnded && HasGroup) Servers.SyncGroup(this); else Servers.QueryGroupMember(category);
    }

    public void LoadRankList()
    {
        var members = HasGroup ? Servers.GetGroupRankData(category) : [];
        Ranking = [.. Sort(members).Select((member, place) => new Ranked(place, member, ScoreOf(member)))];
        if (Ranking.FirstOrDefault(static player => player.IsMe) is { } own) (ownPlace.Value, hasRanking.Value) = (own.Place, true);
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

    /// <summary>True if the player joins by a tap, false if the first point is enough.</summary>
    protected virtual bool JoinsByTap => false;
    /// <summary>Stage of the race. The server groups only players at the same stage.</summary>
    public virtual int Stage => 0;

    /// <param name="answer">Called with true if the player has joined. Otherwise the player has already seen a message.</param>
    public void Join(Action<bool> answer) => Servers.JoinGroup(category, StartTime, EndTime, BuildJoinFields(), Stage, isIn =>
    {
        if (!isIn) SimpleInfoTipWindow.Tell("NoInternetPop");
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

    /// <summary>True when the player's place is final.</summary>
    protected virtual bool IsPlaceSettled => IsEnded;
    public override bool CanClaimPrize =>
        IsUnlocked && IsValid && IsPlaceSettled && !hasReceivePrize && OwnPlace is { } place && GetPlacePrize(place) != null;
    protected bool HasClaimed => hasReceivePrize;

    public virtual RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = GetPlacePrize(ownPlace)!.Goods;
        hasReceivePrize.Value = true;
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
