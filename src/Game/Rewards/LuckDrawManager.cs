namespace Cubegrove.Game.Rewards;

/// <summary>A wheel that turns for tickets. Does not run yet.</summary>
public sealed class LuckDrawManager() : TimedManager("zvq_KeyIsValid_LuckDrawManager", "zvq_KeyEndTime_LuckDrawManager")
{
    readonly Saved<int> ticketNum = new("zvq_KeyTicketNum_LuckDrawManager");
    readonly Saved<int> progress = new("zvq_KeyProgress_LuckDrawManager");

    public static LuckDrawManager Instance => RunningGame.Get<LuckDrawManager>();

    public int Progress => progress;

    /// <summary>What the next prize asks for.</summary>
    public int GetStageTarget() => Progress switch { < 500 => 5, < 1500 => 3, _ => 2 };

    public int GetTicketNum() => ticketNum;
    public void SetTicketNum(int count) => ticketNum.Value = count;
}
