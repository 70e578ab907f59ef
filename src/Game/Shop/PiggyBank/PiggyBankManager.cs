using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// The piggy bank. It receives coins for each newly won star. When it contains enough, the player can pay money to open it and get the
/// coins; some banks are free. Then the next bank begins. A bank that isn't opened within a week loses its coins.
/// </summary>
public sealed class PiggyBankManager()
    : EventManager("zvq_KeyIsValid_PiggyBankManager", "zvq_KeyEndTime_PiggyBankManager"), IStarListener, IProductDeliverer, IHomeEntrySource
{
    public const int CoinsPerStar = 15;
    /// <summary>Index of the picture of a full bank; that of an empty one is 0.</summary>
    const int Fullest = 5;

    readonly Saved<int> buyCount = new("zvq_KeyBuyCount_PiggyBankManager"), progress = new("zvq_KeyProgress_PiggyBankManager");
    /// <summary>Highest number of coins for which a purchase was begun since the last delivery.</summary>
    readonly Saved<int> ordered = new("zvq_KeyOrdered_PiggyBankManager");

    /// <summary>Whether it was reported that the current bank can be opened, and that it is full.</summary>
    readonly Saved<bool> couldBuy = new("zvq_KeyCanBuy_PiggyBankManager"), wasFull = new("zvq_KeyIsFull_PiggyBankManager");

    /// <summary>Coins that were added since a window last showed the bank.</summary>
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

    /// <summary>Index in <see cref="PiggyBankLevel.All"/> of the current stage. After the last one, the last group begins again.</summary>
    public int BuyCount => buyCount;
    public int Progress => progress;
    public int ShownProgress => progress - notShown;
    public void MarkProgressShown() => notShown = 0;
    public PiggyBankLevel Level => PiggyBankLevel.All[Math.Clamp(buyCount, 0, PiggyBankLevel.All.Count - 1)];
    public bool CanBuy => IsUnlocked && IsValid && progress >= Level.CanBuyAmount;
    public string Picture => $"piggy/bank-{Math.Clamp(progress * Fullest / Level.FullAmount, progress > 0 ? 1 : 0, Fullest)}";

    /// <summary>Adds coins to the bank, up to its maximum. Has no effect while the event isn't running.</summary>
    public void AddProgress(int coins)
    {
        if (!IsValid) return;
        coins = Math.Min(coins, Level.FullAmount - progress);
        progress.Value += coins;
        notShown += coins;
        ReportOnce(couldBuy, Level.CanBuyAmount, "1_piggybank_canbuy_act");
        ReportOnce(wasFull, Level.FullAmount, "1_piggybank_full_act");
    }

    void ReportOnce(Saved<bool> reported, int amount, string name)
    {
        if (reported || progress < amount) return;
        reported.Value = true;
        AdjustEventTable.TrackEvent(name);
    }

    void IStarListener.OnStarsWon(int count) => AddProgress(count * CoinsPerStar);

    // ---- opening the bank

    /// <summary>
    /// Remembers the coins that are being sold.
    /// The player gets at least these, even if the payment is confirmed after the bank was emptied.
    /// </summary>
    void IProductDeliverer.OnOrdered(int productIndex)
    {
        if (productIndex == Products.PiggyBank) ordered.Value = Math.Max(ordered, progress);
    }

    bool IProductDeliverer.Deliver(int productIndex)
    {
        if (productIndex != Products.PiggyBank) return false;
        PayOut(Math.Max(progress, ordered));
        ordered.Value = 0;
        return true;
    }

    /// <summary>Opens the bank without a payment: at a free stage, or as the reward of a mini game.</summary>
    public void OpenForFree()
    {
        if (CanBuy) PayOut(progress);
    }

    /// <summary>Gives the coins to the player, and begins the next, empty bank.</summary>
    void PayOut(int coins)
    {
        var (player, bank) = (PlayerDataManager.Instance, PanelHelper.GetPanel<PiggyBankWindow>());
        var coinsBefore = player.inventory.gold.Value;
        RewardBundle prize = new() { gold = coins };
        player.Grant(prize, ItemChangeReason.pay, CoinGainSource.pay);
        End();
        AdvanceStage();
        TryStart();
        ShopManager.Instance.ShowBought(prize.ToItems(), coinsBefore, () => bank?.ShowNext());
    }

    void AdvanceStage()
    {
        buyCount.Value++;
        if (buyCount <= 6) AdjustEventTable.TrackEvent($"1_success_piggybank{buyCount}_pay");
        if (buyCount is { Value: 6 or 12 }) AdjustEventTable.TrackEvent($"1_open_piggybank{buyCount}_act");
        if (buyCount >= PiggyBankLevel.All.Count) buyCount.Value = PiggyBankLevel.LastGroup;
    }

    // ---- on the home screen

    bool IHomeEntrySource.IsOffer => true;
    HomeSign? IHomeEntrySource.Sign => GetRemainingSeconds() is > 0 and var seconds
        ? new(CanBuy ? "piggy/bank-4" : "piggy/asleep", seconds) { Note = progress > 0 ? $"{progress}" : "" } : null;
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<PiggyBankWindow>();
}
