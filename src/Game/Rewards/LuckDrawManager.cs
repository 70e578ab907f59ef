namespace Cubegrove.Game.Rewards;

/// <summary>A wheel that turns for tickets. Does not run yet.</summary>
public sealed class LuckDrawManager() : TimedManager("zvq_KeyIsValid_LuckDrawManager", "zvq_KeyEndTime_LuckDrawManager")
{
    readonly Saved<int> ticketNum = new("zvq_KeyTicketNum_LuckDrawManager");

    public static LuckDrawManager Instance => RunningGame.Get<LuckDrawManager>();

    public int GetTicketNum() => ticketNum;
    public void SetTicketNum(int count) => ticketNum.Value = count;
}
