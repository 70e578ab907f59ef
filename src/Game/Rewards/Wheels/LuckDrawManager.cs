using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// An event with a wheel of fortune and a jackpot. Each draw with a ticket raises the jackpot, but also makes it less likely, until the
/// player wins it. Tickets are added to bought packs.
/// </summary>
public sealed class LuckDrawManager()
    : LuckEventManager("zvq_Key*_LuckDrawManager", Date), IPurchaseBonusSource, ILevelLostListener, ILevelEntrySource
{
    static readonly EventDate Date = new("veko_LuckDrawManager_2023_9_1_to_9_17", new(2023, 9, 1), new(2023, 9, 17));

    static readonly (int Coins, int Weight)[] Jackpots =
        [(500, 50), (800, 40), (1000, 30), (1500, 20), (2000, 10), (2500, 8), (3000, 6), (3500, 4), (4000, 2), (4500, 1)];

    public static int LargestJackpot => Jackpots[^1].Coins;

    /// <summary>Index of the current jackpot in <see cref="Jackpots"/>.</summary>
    readonly Saved<int> prizeLevel = new("zvq_KeyPrizeLevel_LuckDrawManager");
    readonly Saved<int> ticketNum = new("zvq_KeyTicketNum_LuckDrawManager");
    /// <summary>Steps towards the next ticket, and the number of tickets received for steps.</summary>
    readonly Saved<int> progress = new("zvq_KeyProgress_LuckDrawManager"), stageNum = new("zvq_KeyStageNum_LuckDrawManager");

    public static LuckDrawManager Instance => RunningGame.Get<LuckDrawManager>();

    public override VideoPlacement Placement => VideoPlacement.luck_draw;
    protected override ItemChangeReason Reason => ItemChangeReason.LuckDraw;

    /// <summary>Removes unused tickets. The jackpot keeps its size.</summary>
    protected override void Reset()
    {
        base.Reset();
        ticketNum.Value = progress.Value = stageNum.Value = 0;
    }

    // ---- the wheel

    public int Jackpot => Jackpots[JackpotLevel].Coins;
    int JackpotLevel => Math.Clamp(prizeLevel, 0, Jackpots.Length - 1);

    public override IReadOnlyList<LuckyPrize> Prizes =>
    [
        new(PrizeKind.gold, Jackpot, Jackpots[JackpotLevel].Weight),
        new(PrizeKind.live_Infinite, 120, Weight: 200),
        new(PrizeKind.prop_hammer, 1, Weight: 100),
        new(PrizeKind.prop_RandomPosBall, 1, Weight: 200),
        new(PrizeKind.prop_rocket_cross, 1, Weight: 100),
        new(PrizeKind.gold, 400, Weight: 50),
        new(PrizeKind.prop_ferrisWheel, 1, Weight: 100),
        new(PrizeKind.prop_RandomPosBomb, 1, Weight: 200),
        new(PrizeKind.gold, 200, Weight: 100),
        new(PrizeKind.prop_RandomPosRocket, 1, Weight: 200),
    ];

    /// <summary>Pays for a draw with a ticket. Returns null if the player has none.</summary>
    public DrawResult? DrawForTicket()
    {
        if (ticketNum < 1) return null;
        ticketNum.Value--;
        return Draw(SpinCostKind.ticket);
    }

    protected override DrawResult Draw(SpinCostKind cost)
    {
        var drawn = base.Draw(cost);
        if (drawn.Place == 0) prizeLevel.Value = 0;
        else if (cost == SpinCostKind.ticket) prizeLevel.Value = JackpotLevel + 1;
        drawn.Report("jackpot_act", new()
        {
            ["ticket_use"] = cost == SpinCostKind.ticket ? 1 : 0,
            ["coin_use"] = cost == SpinCostKind.gold ? 1 : 0,
            ["video_use"] = cost == SpinCostKind.ads ? 1 : 0,
            ["get_bigrewards"] = drawn.Prize.Kind == PrizeKind.gold ? drawn.Prize.Count : 0, ["bigreward_num"] = Jackpot,
        });
        return drawn;
    }

    // ---- tickets

    public int Progress => progress;
    public int GetTicketNum() => ticketNum;

    /// <summary>Returns the number of steps that bring a ticket.</summary>
    public int GetStageTarget() => PlayerFacts.CurrentLevelIndex switch { < 500 => 5, < 1500 => 3, _ => 2 };

    /// <summary>Adds a step. Returns true if it has brought a ticket. Not used yet, except in samples.</summary>
    public bool AddProgress()
    {
        if (!IsValid) return false;
        progress.Value++;
        if (progress < GetStageTarget()) return false;
        progress.Value -= GetStageTarget();
        ticketNum.Value++;
        stageNum.Value++;
        AnalyticsSdkBridge.TrackEvent("jackpot_getticket", []);
        return true;
    }

    void ILevelLostListener.OnLevelLost() => progress.Value = 0;

    string IPurchaseBonusSource.Picture => "luck_draw_ticket";
    int IPurchaseBonusSource.CountFor(ShopProductInfo product) => IsValid ? product.luckDrawTickets : 0;
    void IPurchaseBonusSource.Take(int count) => ticketNum.Value += count;

    // ---- above the goals of a level

    /// <summary>Opens the wheel, or, while the event isn't running, the announcement of the next one.</summary>
    public void Open() => PanelHelper.ShowPanel(IsValid ? nameof(LuckDrawWindow) : nameof(LuckDrawNoticeWindow));

    string ILevelEntrySource.Picture => "luck/entry";
    void ILevelEntrySource.OnTapped() => Open();
}
