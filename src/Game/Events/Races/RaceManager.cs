using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events in which the player races against a group of others, whom a server knows. Won levels bring points; at the end the
/// place among the others brings a prize, once.
/// </summary>
/// <param name="name">Part of all its saved keys: it stays, even if the class gets another name.</param>
/// <param name="category">Of the group.</param>
public abstract partial class RaceManager(string name, int category) : EventManager($"_KeyIsValid_{name}", $"_KeyEndTime_{name}"), IStandings, IPlaysInGroup, ITakesTokens, IStandsOnHome
{
    readonly Saved<DateTime> startTime = new($"_KeyStartTime_{name}");
    readonly Saved<int> progress = new($"_KeyProgress_{name}"), ownPlace = new($"_KeyAinRanking_{name}");
    readonly Saved<bool> hasRanking = new($"_KeyHasRanking_{name}"), hasReceivePrize = new($"_KeyHasReceivePrize_{name}"),
        hasResult = new($"_KeyHasResult_{name}"), endPop = new($"_KeyEndPop_{name}");

    static VantrelHelper Servers => VantrelHelper.Instance;

    // ---- what each race says

    public abstract LevelToken Token { get; }
    public abstract string TokenPicture { get; }
    protected abstract int ScoreOf(GroupMember member);
    /// <summary>What the others see of the player, by the names of <see cref="VantrelData"/>.</summary>
    protected abstract JsonObject BuildScoreFields();
    public abstract PlacePrize? GetPlacePrize(int place);
    protected abstract ItemChangeReason PrizeReason { get; }
    protected abstract void OnTapped();

    // ---- its time: all players have the same

    protected override int FirstLevel => 25;
    protected override DateTime Now => Clock.UtcNow;
    public DateTime StartTime => startTime;
    /// <summary>The player has to see how it went. Whoever took a prize has.</summary>
    protected override bool HoldsOn => HasGroup && !hasReceivePrize && (CanClaimPrize || !endPop);

    public override void Begin(Period period)
    {
        base.Begin(period);
        startTime.Value = period.Start;
    }

    protected override void Reset()
    {
        (progress.Value, hasRanking.Value, hasReceivePrize.Value, hasResult.Value, endPop.Value) = (0, false, false, false, false);
        (hasJoined, Ranking) = (false, []);
        Servers.LeaveGroup(category);
    }

    public void MarkEndShown() => endPop.Value = true;

    // ---- points

    public int Progress
    {
        get => progress;
        protected set => progress.Value = value;
    }

    bool ITakesTokens.IsOpen => TakesPoints;
    protected virtual bool TakesPoints => IsRunning;
    public virtual void AddTokens(int count) => Progress += count;

    // ---- the others

    public int Category => category;
    public bool HasGroup => Servers.GetGroupId(category) != "";

    public IReadOnlyList<Ranked> Ranking { get; private set; } = [];
    public int? OwnPlace => HasGroup && hasRanking ? ownPlace.Value : null;

    /// <summary>A server has sent new scores.</summary>
    public event Action? RankingChanged;

    public void Query() => Servers.QueryGroupMember(category);

    public void LoadRankList()
    {
        var members = HasGroup ? Servers.GetGroupRankData(category) : [];
        Ranking = [.. Sort(members).Select((member, place) => new Ranked(place, member, ScoreOf(member)))];
        if (Ranking.FirstOrDefault(static player => player.IsMe) is { } own) (ownPlace.Value, hasRanking.Value) = (own.Place, true);
        OnRanked();
        if (HasGroup) Report();
    }

    /// <summary>The best first. Players with as many points as each other stay in the order in which the server sent them.</summary>
    protected virtual IEnumerable<GroupMember> Sort(IEnumerable<GroupMember> members) => members.OrderByDescending(ScoreOf);

    protected virtual void OnRanked() { }

    void IPlaysInGroup.OnGroupLoaded()
    {
        LoadRankList();
        RankingChanged?.Invoke();
    }

    /// <summary>Some races are joined by a tap. Others by the first point.</summary>
    protected virtual bool JoinsByTap => false;
    /// <summary>Players meet only others who are at the same stage.</summary>
    public virtual int Stage => 0;

    /// <param name="answer">Whether the player is in. Who isn't has been told why.</param>
    public void Join(Action<bool> answer) => Servers.JoinGroup(category, StartTime, EndTime, BuildJoinFields(), Stage, isIn =>
    {
        if (!isIn) SimpleInfoTipWindow.Tell("NoInternetPop");
        answer(isIn);
    });

    bool IPlaysInGroup.TakesPart => IsValid && (HasGroup || !JoinsByTap && progress > 0);
    JsonObject IPlaysInGroup.BuildScoreFields() => BuildScoreFields();
    JsonObject IPlaysInGroup.BuildJoinFields() => BuildJoinFields();

    JsonObject BuildJoinFields()
    {
        var fields = RemoteDataFieldBuilder.BuildIntroduction();
        foreach (var (name, value) in BuildScoreFields()) fields[name] = value?.DeepClone();
        return fields;
    }

    // ---- the prize

    /// <summary>The player's place is final: nobody can take it any more.</summary>
    protected virtual bool IsPlaceSettled => IsEnded;
    public override bool CanClaimPrize => IsUnlocked && IsValid && IsPlaceSettled && !hasReceivePrize && OwnPlace is { } place && GetPlacePrize(place) != null;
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

    HomeSign? IStandsOnHome.Sign => IsValid
        ? new(CanClaimPrize ? "ui/chest-gold" : TokenPicture, GetRemainingSeconds()) { Calls = CanClaimPrize || JoinsByTap && IsRunning && !HasGroup, Note = OwnPlace is { } place ? $"{place + 1}" : "" }
        : null;

    void IStandsOnHome.OnTapped() => OnTapped();
}
