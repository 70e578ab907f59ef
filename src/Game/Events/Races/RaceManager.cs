using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of events in which the player races against a group of others, whom a server knows. Won levels bring points; at the end the
/// place among the others brings a prize, once.
/// </summary>
/// <param name="name">That of the class: it is part of all saved keys.</param>
/// <param name="category">Of the group.</param>
public abstract partial class RaceManager(string name, int category) : EventManager($"_KeyIsValid_{name}", $"_KeyEndTime_{name}"), IPlaysInGroup, ITakesTokens, IStandsOnHome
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
    /// <summary>Nothing for a place without one.</summary>
    public abstract PlacePrize? GetPlacePrize(int place);
    protected abstract ItemChangeReason PrizeReason { get; }
    protected abstract void OnTapped();

    // ---- its time: all players have the same

    protected override int FirstLevel => 25;
    protected override DateTime Now => Clock.UtcNow;
    public DateTime StartTime => startTime;
    /// <summary>The player has to see how it went.</summary>
    protected override bool HoldsOn => HasGroup && (CanClaimPrize || !endPop);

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

    public int Progress => progress;
    bool ITakesTokens.IsOpen => IsRunning;
    public virtual void AddTokens(int count) => progress.Value += count;

    // ---- the others

    public int Category => category;
    public bool HasGroup => Servers.GetGroupId(category) != "";

    public IReadOnlyList<Ranked> Ranking { get; private set; } = [];
    /// <summary>Counts from 0. Nothing, as long as no ranking of this race has shown it.</summary>
    public int? OwnPlace => HasGroup && hasRanking ? ownPlace.Value : null;

    /// <summary>A server has sent new scores.</summary>
    public event Action? RankingChanged;

    /// <summary>Who has as many points as another stays behind him, in the order in which they came.</summary>
    public void LoadRankList()
    {
        var members = HasGroup ? Servers.GetGroupRankData(category) : [];
        Ranking = [.. members.OrderByDescending(ScoreOf).Select((member, place) => new Ranked(place, member, ScoreOf(member)))];
        if (Ranking.FirstOrDefault(static player => player.IsMe) is { } own) (ownPlace.Value, hasRanking.Value) = (own.Place, true);
        if (HasGroup) Report();
    }

    void IPlaysInGroup.OnGroupLoaded()
    {
        LoadRankList();
        RankingChanged?.Invoke();
    }

    bool IPlaysInGroup.TakesPart => IsValid && progress > 0;
    JsonObject IPlaysInGroup.BuildScoreFields() => BuildScoreFields();

    JsonObject IPlaysInGroup.BuildJoinFields()
    {
        var fields = RemoteDataFieldBuilder.BuildIntroduction();
        foreach (var (name, value) in BuildScoreFields()) fields[name] = value?.DeepClone();
        return fields;
    }

    // ---- the prize

    public override bool CanClaimPrize => IsUnlocked && IsValid && IsEnded && !hasReceivePrize && OwnPlace is { } place && GetPlacePrize(place) != null;

    /// <summary>What the player got: nothing, if nothing was due.</summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = GetPlacePrize(ownPlace)!.Goods;
        hasReceivePrize.Value = true;
        PlayerDataManager.Instance.Grant(prize, PrizeReason, CoinGainSource.activity);
        return prize;
    }

    // ---- on the home screen

    HomeSign? IStandsOnHome.Sign => IsValid
        ? new(CanClaimPrize ? "ui/chest-gold" : TokenPicture, GetRemainingSeconds()) { Calls = CanClaimPrize, Note = OwnPlace is { } place ? $"{place + 1}" : "" }
        : null;

    void IStandsOnHome.OnTapped() => OnTapped();
}
