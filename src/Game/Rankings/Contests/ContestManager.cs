using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Base of contests among all players at about the same level, without groups. The best players win prizes at the end.
/// Some contests also have milestone prizes, which every player can win.
/// </summary>
/// <param name="keys">Pattern of the keys under which the contest is saved. The star stands for the name of a value.</param>
/// <param name="prizes">Prizes by place, the best first.</param>
/// <param name="dates">Empty for a contest that calculates its own periods.</param>
public abstract class ContestManager(string keys, string openedKey, RewardBundle[] prizes, params EventDate[] dates)
    : DatedEventManager(keys.Replace("*", "IsValid"), keys.Replace("*", "EndTime"), openedKey, dates), IStandings
{
    readonly SavedCount progress = new(keys.Replace("*", "Progress")), claimed = new(keys.Replace("*", "GetPersonalPrizeCount"));
    readonly Saved<int> rulesRead = new(keys.Replace("*", "RuleContinue"));
    /// <summary>Counts how many times the contest's windows were opened today.</summary>
    public readonly ShowCounter ShowCounter = new(keys.Replace("*", "PopCount"), keys.Replace("*", "PopCountResetTime"));

    /// <summary>The ranking in which the contest's players are listed.</summary>
    protected abstract ActivityRanking Players { get; }
    public virtual IReadOnlyList<Milestone> Milestones => [];

    /// <summary>Number of items that the player has collected.</summary>
    public int Progress => progress;
    /// <summary>Number of milestone prizes that the player has claimed.</summary>
    public int Claimed => claimed;

    protected override int FirstLevel => EventGate.UnlockLevel;

    /// <summary>
    /// Called when the game starts. Ends a contest that is over, unless the player has collected something and still has to see
    /// the result.
    /// </summary>
    public void Load()
    {
        if (progress < 1) CheckExpire();
    }

    protected override void Reset()
    {
        progress.Value = claimed.Value = rulesRead.Value = 0;
        ShowCounter.Clear();
        Players.ClearData();
    }

    /// <param name="level">Zero-based index of the level that was just played.</param>
    public virtual void AddProgress(int count, int level)
    {
        progress.Value += count;
        if (progress > 0) Players.Upload(progress, level);
    }

    public void OnRulesRead() => rulesRead.Value++;

    // ---- the ranking

    public IReadOnlyList<Ranked> Ranking { get; private set; } = [];
    /// <summary>True while the server's answer is awaited.</summary>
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

    /// <summary>If true and fewer players take part than there are prizes, the best prizes aren't given.</summary>
    protected virtual bool PaysLessToFew => true;

    public PlacePrize? GetPlacePrize(int place)
    {
        var paid = PaysLessToFew ? Math.Min(Players.Entries.Count, prizes.Length) : prizes.Length;
        return place >= 0 && place < paid ? PlacePrize.Of(prizes[^(paid - place)]) : null;
    }

    // ---- the prizes

    bool CanClaimMilestone => IsUnlocked && IsValid && claimed < Milestones.Count && progress >= Milestones[claimed].Needed;
    public bool CanClaimPlacePrize => IsUnlocked && IsValid && IsEnded && OwnPlace is { } place && GetPlacePrize(place) != null;
    public override bool CanClaimPrize => CanClaimMilestone || CanClaimPlacePrize;

    protected virtual ItemChangeReason PrizeReason => ItemChangeReason.activity;
    /// <summary>Returns the name of the attribution event for a place: 1, 2, 3, 4_to_5 or 6_to_10.</summary>
    protected abstract string NameOfPlace(string place);
    protected virtual void OnMilestoneClaimed() { }
    protected virtual void OnPlacePaid(int place)
    {
        var name = place switch { < 3 => $"{place + 1}", < 5 => "4_to_5", _ => "6_to_10" };
        AdjustEventTable.Track(NameOfPlace(name));
    }

    /// <summary>Grants all milestone prizes that are due and, at the end of the contest, the prize of the player's place.</summary>
    public RewardBundle ClaimPrize()
    {
        var all = new RewardBundle();
        while (CanClaimMilestone)
        {
            var prize = Milestones[claimed].Prize;
            claimed.Value++;
            Give(prize, PrizeReason);
            OnMilestoneClaimed();
            all += prize;
        }
        return all + ClaimPlacePrize();
    }

    /// <summary>Grants the prize of the player's place, ends the contest, and begins the next one if it is due.</summary>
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

/// <summary>A prize for every player who has collected the needed number of items.</summary>
public readonly record struct Milestone(int Needed, RewardBundle Prize);
