using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>Base of contests for stars that the player did not have before. The ten best win prizes.</summary>
/// <param name="prizes">By place. Where fewer take part, the first ones fall away.</param>
public abstract class StarContestManager(string name, RewardBundle[] prizes) : EventManager($"zvq_KeyIsValid_{name}", $"zvq_KeyEndTime_{name}"), ICollectsStars, IStandings
{
    readonly Saved<int> progress = new($"zvq_KeyProgress_{name}");

    protected static StarRankingDataManager Stars => StarRankingDataManager.Instance;

    /// <summary>New stars so far.</summary>
    public int Progress => progress;

    protected override int FirstLevel => EventGate.From(0);

    /// <summary>When the game starts. Who has no star has nothing to see of it.</summary>
    public void Load()
    {
        if (progress < 1) CheckExpire();
    }

    protected override void Reset()
    {
        progress.Value = 0;
        CloudData.Instance.ClearActivityRank(ActivityRankType.star);
        Stars.ClearData();
    }

    void ICollectsStars.OnStarsWon(int count)
    {
        if (IsValid && GamePlay.mLevelInfo is { kind: LevelKind.normal } level) AddProgress(count, level.index);
    }

    public virtual void AddProgress(int stars, int level)
    {
        progress.Value += stars;
        if (progress > 0) CloudData.Instance.UploadActivityProgress(progress, level, ActivityRankType.star);
    }

    // ---- the ranking

    public IReadOnlyList<Ranked> Ranking { get; private set; } = [];

    event Action? IStandings.RankingChanged
    {
        add => Stars.Changed += value;
        remove => Stars.Changed -= value;
    }

    public void LoadRankList() => Ranking = [.. Stars.Entries.Select(static entry => entry.ToRanked(isMe: entry == Stars.OwnEntry))];
    public void Query() => Stars.RequestRanking();

    public string TokenPicture => "ui/star";
    void IStandings.MarkEndShown() { }

    public int? OwnPlace => Stars.MyRank;

    public PlacePrize? GetPlacePrize(int place)
    {
        var paid = Math.Min(Stars.Entries.Count, prizes.Length);
        return place >= 0 && place < paid ? PlacePrize.Of(prizes[^(paid - place)]) : null;
    }

    // ---- the prize

    protected bool CanClaimPlacePrize => IsUnlocked && IsValid && IsEnded && OwnPlace is { } place && GetPlacePrize(place) != null;
    public override bool CanClaimPrize => CanClaimPlacePrize;
    protected virtual ItemChangeReason PrizeReason => ItemChangeReason.activity;
    /// <summary>What the attribution service hears.</summary>
    protected abstract string NameOfPlace(int place);

    public virtual RewardBundle ClaimPrize()
    {
        if (!CanClaimPlacePrize) return new();
        var place = OwnPlace!.Value;
        var prize = GetPlacePrize(place)!.Goods;
        End();
        PlayerDataManager.Instance.Grant(prize, PrizeReason, CoinGainSource.activity);
        AdjustEventTable.Track(NameOfPlace(place));
        TryStart();
        return prize;
    }
}
