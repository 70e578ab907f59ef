using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Base of contests among everybody who plays at about the same level: they know no groups. At the end the best win prizes. Some have
/// presents on the way, which are for all.
/// </summary>
/// <param name="keys">Under which it is saved, with a star for what that is.</param>
/// <param name="prizes">By place.</param>
/// <param name="dates">None for a contest that finds its times by itself.</param>
public abstract class ContestManager(string keys, string openedKey, RewardBundle[] prizes, params EventDate[] dates)
    : DatedEventManager(keys.Replace("*", "IsValid"), keys.Replace("*", "EndTime"), openedKey, dates), IStandings
{
    readonly SavedCount progress = new(keys.Replace("*", "Progress")), claimed = new(keys.Replace("*", "GetPersonalPrizeCount"));
    readonly Saved<int> rulesRead = new(keys.Replace("*", "RuleContinue"));
    /// <summary>How often any of its windows was opened.</summary>
    public readonly Showings Showings = new(keys.Replace("*", "PopCount"), keys.Replace("*", "PopCountResetTime"));

    /// <summary>Where its players are ranked.</summary>
    protected abstract ActivityRanking Players { get; }
    public virtual IReadOnlyList<Milestone> Milestones => [];

    /// <summary>How much the player has collected.</summary>
    public int Progress => progress;
    /// <summary>So many of the presents on the way the player has taken.</summary>
    public int Claimed => claimed;

    protected override int FirstLevel => EventGate.From(0);

    /// <summary>When the game starts. Who has collected nothing has nothing to see of it.</summary>
    public void Load()
    {
        if (progress < 1) CheckExpire();
    }

    protected override void Reset()
    {
        progress.Value = claimed.Value = rulesRead.Value = 0;
        Showings.Clear();
        Players.ClearData();
    }

    /// <param name="level">The one that was just played.</param>
    public virtual void AddProgress(int count, int level)
    {
        progress.Value += count;
        if (progress > 0) Players.Upload(progress, level);
    }

    public void OnRulesRead() => rulesRead.Value++;

    // ---- the ranking

    public IReadOnlyList<Ranked> Ranking { get; private set; } = [];
    /// <summary>Yes, while the server's answer is on the way.</summary>
    public bool IsRankingAwaited => Players.IsAwaited;

    event Action? IStandings.RankingChanged
    {
        add => Players.Changed += value;
        remove => Players.Changed -= value;
    }

    public void LoadRankList() => Ranking = [.. Players.Entries.Select(entry => entry.ToRanked(isMe: entry == Players.OwnEntry))];
    public void Query() => Players.RequestRanking();

    public abstract string TokenPicture { get; }
    void IStandings.MarkEndShown() { }

    public int? OwnPlace => Players.MyRank;

    /// <summary>Where fewer take part than there are prizes, the first ones fall away.</summary>
    protected virtual bool PaysLessToFew => true;

    public PlacePrize? GetPlacePrize(int place)
    {
        var paid = PaysLessToFew ? Math.Min(Players.Entries.Count, prizes.Length) : prizes.Length;
        return place >= 0 && place < paid ? PlacePrize.Of(prizes[^(paid - place)]) : null;
    }

    // ---- the prizes

    bool CanClaimPresent => IsUnlocked && IsValid && claimed < Milestones.Count && progress >= Milestones[claimed].Needed;
    public bool CanClaimPlacePrize => IsUnlocked && IsValid && IsEnded && OwnPlace is { } place && GetPlacePrize(place) != null;
    public override bool CanClaimPrize => CanClaimPresent || CanClaimPlacePrize;

    protected virtual ItemChangeReason PrizeReason => ItemChangeReason.activity;
    /// <summary>What the attribution service hears of a place: 1, 2, 3, 4_to_5, 6_to_10.</summary>
    protected abstract string NameOfPlace(string place);
    protected virtual void OnPresentTaken() { }
    protected virtual void OnPlacePaid(int place) => AdjustEventTable.Track(NameOfPlace(place switch { < 3 => $"{place + 1}", < 5 => "4_to_5", _ => "6_to_10" }));

    /// <summary>All presents that are due, and at the end what the place brings.</summary>
    public RewardBundle ClaimPrize()
    {
        var all = new RewardBundle();
        while (CanClaimPresent)
        {
            var present = Milestones[claimed].Prize;
            claimed.Value++;
            Give(present, PrizeReason);
            OnPresentTaken();
            all += present;
        }
        return all + ClaimPlacePrize();
    }

    /// <summary>Ends the contest, and the next one may begin at once.</summary>
    public RewardBundle ClaimPlacePrize()
    {
        if (!CanClaimPlacePrize) return new();
        var place = OwnPlace!.Value;
        var prize = GetPlacePrize(place)!.Goods;
        OnPlacePaid(place);
        End();
        Give(prize, PrizeReason);
        TryStart();
        return prize;
    }
}

/// <summary>A present on the way, for whoever has collected so much.</summary>
public readonly record struct Milestone(int Needed, RewardBundle Prize);
