using Cubegrove.Game.Events;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>A wheel that turns for tickets. Does not run yet.</summary>
public sealed class LuckDrawManager() : EventManager("zvq_KeyIsValid_LuckDrawManager", "zvq_KeyEndTime_LuckDrawManager"), IAddsToPurchases
{
    readonly Saved<int> ticketNum = new("zvq_KeyTicketNum_LuckDrawManager");
    readonly Saved<int> progress = new("zvq_KeyProgress_LuckDrawManager");

    public static LuckDrawManager Instance => RunningGame.Get<LuckDrawManager>();

    protected override int FirstLevel => EventGate.From(0);
    protected override Period? FindPeriod() => null;
    protected override void Reset() => (ticketNum.Value, progress.Value) = (0, 0);

    public int Progress => progress;

    /// <summary>What the next prize asks for.</summary>
    public int GetStageTarget() => Progress switch { < 500 => 5, < 1500 => 3, _ => 2 };

    public int GetTicketNum() => ticketNum;

    string IAddsToPurchases.Picture => "luck_draw_ticket";
    int IAddsToPurchases.CountWith(ShopProductInfo product) => IsValid ? product.luckDrawTickets : 0;
    void IAddsToPurchases.Take(int count) => ticketNum.Value += count;
}
