using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// The season pass, which lasts a calendar month. Won levels bring tickets, and tickets complete stages. Each stage has a prize for
/// everybody and one for players with the golden pass. At the end of the season all prizes that are still unclaimed are given.
/// </summary>
public sealed partial class PassManager() : EventManager("rundo_KeyIsValid_PassManager", "rundo_KeyEndTime_PassManager"),
    ITokenReceiver, IHardLevelBonus, ISceneListener
{
    /// <summary>Stage whose golden prize raises the limit of lives to eight until the season ends.</summary>
    public const int LivesStage = 0;
    public const int MaxBankCoins = 1000;

    static readonly Prize EightLives = new("zvq_heart_8", "8");

    readonly Saved<int> starNum = new("rundo_KeyStarNum_PassManager");
    readonly Saved<bool> hasBuy = new("rundo_KeyHasBuy_PassManager"), hasEightLives = new(PlayerDataManager.HasEightLivesKey),
        isGuideShown = new("_KeyHasFirstGuide_PassManager");

    public readonly PassTrack Free = new("rundo_KeyGetPrize_Free_PassManager", PassTrack.FreePrizes),
        Golden = new("rundo_KeyGetPrize_Cash_PassManager", PassTrack.GoldenPrizes);

    public static PassManager Instance => RunningGame.Get<PassManager>();

    // ---- schedule: in UTC, so that it is the same for all players

    protected override DateTime Now => Clock.UtcNow;
    /// <summary>A server can raise the level that unlocks the pass. That doesn't lock a pass that the player has bought.</summary>
    protected override int FirstLevel => hasBuy ? 0 : MiscConfigManager.GetTravelPassUnlockLevel();

    protected override Period? FindPeriod()
    {
        var month = new DateTime(Now.Year, Now.Month, 1);
        return new(month, month.AddMonths(1));
    }

    protected override void Reset()
    {
        (starNum.Value, ShownStarNum, hasBuy.Value, hasEightLives.Value) = (0, 0, false, false);
        Free.Reset();
        Golden.Reset();
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        TakePaidPass();
    }

    // ---- tickets

    /// <summary>Tickets won in this season.</summary>
    public int StarNum => starNum;
    /// <summary>Number of tickets that the player has already seen arrive.</summary>
    public int ShownStarNum { get; private set; }
    public PassStage Stage => PassStage.At(starNum);
    public bool IsMaxed => starNum >= PassStage.TicketTotal + MaxBankCoins;

    public void AddStars(int count) => starNum.Value = Math.Min(starNum + count, PassStage.TicketTotal + MaxBankCoins);

    /// <summary>Marks all tickets as shown.</summary>
    public void SyncStage() => ShownStarNum = starNum;

    /// <summary>Marks all tickets as shown before a level begins, so that the window then animates only those won in the level.</summary>
    void ISceneListener.OnSceneSwitch(SceneId target)
    {
        if (target == SceneId.level_GamePlay) SyncStage();
    }

    LevelToken ITokenReceiver.Token => LevelToken.pass;
    bool ITokenReceiver.IsOpen => IsValid && !IsMaxed;
    void ITokenReceiver.AddTokens(int count) => AddStars(count);

    // ---- prizes

    public bool CanClaim(PassTrack track, int stage) =>
        IsUnlocked && IsValid && stage < Stage.Reached && !track.HasTaken(stage) && (track == Free || hasBuy);

    IEnumerable<(PassTrack Track, int Stage)> Claimable =>
        from track in (PassTrack[])[Free, Golden]
        from stage in Enumerable.Range(0, Stage.Reached)
        where CanClaim(track, stage)
        select (track, stage);

    public int CountClaimable() => Claimable.Count();

    public override bool CanClaimPrize => Claimable.Any() || PayableCoins > 0;

    /// <summary>Gives a prize and returns it; returns an empty bundle if it can't be claimed.</summary>
    public RewardBundle Claim(PassTrack track, int stage)
    {
        if (!CanClaim(track, stage)) return new();
        var prize = track.Prizes[stage];
        track.Take(stage);
        hasEightLives.Value |= track == Golden && stage == LivesStage;
        PlayerDataManager.Instance.Grant(prize, ItemChangeReason.Pass, CoinGainSource.pay);
        return prize;
    }

    /// <summary>Called when the season is over. Gives all prizes that can be claimed, and the coins in the bank.</summary>
    public RewardBundle ClaimAll()
    {
        var all = Claimable.ToArray().Aggregate(new RewardBundle(), (sum, one) => sum + Claim(one.Track, one.Stage));
        if (PayableCoins is not (> 0 and var coins)) return all;
        RewardBundle bank = new() { gold = coins };
        (starNum.Value, ShownStarNum) = (PassStage.TicketTotal, PassStage.TicketTotal);
        PlayerDataManager.Instance.Grant(bank, ItemChangeReason.bonus_bank, CoinGainSource.bonus_bank);
        return all + bank;
    }

    /// <summary>Returns the coins in the bank for a number of tickets: one for each ticket in a completed bonus stage.</summary>
    public static int BankCoins(int tickets)
    {
        var bonusTickets = Math.Clamp(tickets - PassStage.TicketTotal, 0, MaxBankCoins);
        return bonusTickets - bonusTickets % PassStage.TicketsForBonus;
    }

    int PayableCoins => IsValid && hasBuy ? BankCoins(starNum) : 0;

    /// <summary>The prizes of a stage, as cards and bubbles show them.</summary>
    public IReadOnlyList<Prize> ListPrizes(PassTrack track, int stage) =>
        track == Golden && stage == LivesStage ? [EightLives] : [.. track.Prizes[stage].ToPrizesCoinsFirst(timeMark: "")];

    /// <summary>
    /// Returns true if the guide should be shown now. Only the first call for each player can return true; the guide explains how to claim
    /// the first prize.
    /// </summary>
    public bool TryBeginGuide()
    {
        if (isGuideShown || IsEnded) return false;
        isGuideShown.Value = true;
        return CanClaim(Free, 0);
    }
}
