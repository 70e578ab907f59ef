using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Each new star puts coins into the bank. From some amount on it can be opened, for money or, at some stages, for nothing; then a larger one takes its place.
/// A bank that is not opened within a week loses its coins.
/// </summary>
public sealed class PiggyBankManager() : EventManager("zvq_KeyIsValid_PiggyBankManager", "zvq_KeyEndTime_PiggyBankManager"), ICollectsStars, IDelivers, IStandsOnHome
{
    public const int CoinsPerStar = 15;
    /// <summary>Pictures from empty to full.</summary>
    const int Fullest = 5;

    readonly Saved<int> buyCount = new("zvq_KeyBuyCount_PiggyBankManager"), progress = new("zvq_KeyProgress_PiggyBankManager");
    /// <summary>What the bank held when the player went to pay for it.</summary>
    readonly Saved<int> ordered = new("zvq_KeyOrdered_PiggyBankManager");

    /// <summary>What reports have heard of the bank that stands there now. The attribution service has no rows for that yet.</summary>
    readonly Saved<bool> couldBuy = new("zvq_KeyCanBuy_PiggyBankManager"), wasFull = new("zvq_KeyIsFull_PiggyBankManager");

    /// <summary>Coins that no window has counted up yet.</summary>
    int notShown;

    public static PiggyBankManager Instance => RunningGame.Get<PiggyBankManager>();

    protected override int FirstLevel => MiscConfigManager.GetPiggyBankUnlockLevel();
    protected override Period? FindPeriod() => new(Now, Clock.In(TimeSpan.FromDays(7)));

    protected override void Reset()
    {
        progress.Value = notShown = 0;
        couldBuy.Value = wasFull.Value = false;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        AdjustEventTable.TrackOnce("zvq_KeyFirstRound_PiggyBankManager", "1_first_piggybank_act");
    }

    /// <summary>How often it was opened.</summary>
    public int BuyCount => buyCount;
    public int Progress => progress;
    public int ShownProgress => progress - notShown;
    public void MarkProgressShown() => notShown = 0;
    public PiggyBankLevel Level => PiggyBankLevel.All[Math.Clamp(buyCount, 0, PiggyBankLevel.All.Count - 1)];
    public bool CanBuy => IsUnlocked && IsValid && progress >= Level.CanBuyAmount;
    public string Picture => $"piggy/bank-{Math.Clamp(progress * Fullest / Level.FullAmount, progress > 0 ? 1 : 0, Fullest)}";

    /// <summary>Puts coins into the bank while it runs.</summary>
    public void AddProgress(int coins)
    {
        if (!IsValid) return;
        coins = Math.Min(coins, Level.FullAmount - progress);
        progress.Value += coins;
        notShown += coins;
        TellOnce(couldBuy, Level.CanBuyAmount, "1_piggybank_canbuy_act");
        TellOnce(wasFull, Level.FullAmount, "1_piggybank_full_act");
    }

    void TellOnce(Saved<bool> told, int amount, string name)
    {
        if (told || progress < amount) return;
        told.Value = true;
        AdjustEventTable.TrackEvent(name);
    }

    void ICollectsStars.OnStarsWon(int count) => AddProgress(count * CoinsPerStar);

    // ---- opening it

    /// <summary>Whoever breaks off and comes back may get more than the bank holds then; whoever pays never gets less than was shown.</summary>
    void IDelivers.OnOrdered(int productIndex)
    {
        if (productIndex == Products.PiggyBank) ordered.Value = Math.Max(ordered, progress);
    }

    bool IDelivers.Deliver(int productIndex)
    {
        if (productIndex != Products.PiggyBank) return false;
        PayOut(Math.Max(progress, ordered));
        ordered.Value = 0;
        return true;
    }

    /// <summary>A stage without a price, or something else has paid for it.</summary>
    public void OpenForNothing()
    {
        if (CanBuy) PayOut(progress);
    }

    /// <summary>The next bank stands there at once, empty.</summary>
    void PayOut(int coins)
    {
        var (player, bank) = (PlayerDataManager.Instance, PanelHelper.GetPanel<PiggyBankWindow>());
        var coinsBefore = player.inventory.gold.Value;
        RewardBundle prize = new() { gold = coins };
        player.Grant(prize, ItemChangeReason.pay, CoinGainSource.pay);
        End();
        MoveOn();
        TryStart();
        ShopManager.Instance.ShowBought(prize.ToItems(), coinsBefore, () => bank?.ShowNext());
    }

    void MoveOn()
    {
        buyCount.Value++;
        if (buyCount <= 6) AdjustEventTable.TrackEvent($"1_success_piggybank{buyCount}_pay");
        if (buyCount is { Value: 6 or 12 }) AdjustEventTable.TrackEvent($"1_open_piggybank{buyCount}_act");
        if (buyCount >= PiggyBankLevel.All.Count) buyCount.Value = PiggyBankLevel.LastGroup;
    }

    // ---- on the home screen

    /// <summary>It stands there for a week: whole days are enough, up to the last one.</summary>
    public static string WriteTime(int seconds) =>
        TimeSpan.FromSeconds(seconds).Days is > 0 and var days ? RunningGame.Current.Assets.Words.Say("DaysLeft", days) : GameUtils.FormatSeconds(seconds);

    bool IStandsOnHome.IsOffer => true;
    HomeSign? IStandsOnHome.Sign => GetRemainingSeconds() is > 0 and var seconds
        ? new(CanBuy ? "piggy/bank-4" : "piggy/asleep", seconds) { WriteTime = WriteTime, Note = progress > 0 ? $"{progress}" : "" } : null;
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<PiggyBankWindow>();
}
