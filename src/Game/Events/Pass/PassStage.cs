namespace Cubegrove.Game.Events;

/// <summary>
/// Stage of the season pass that the player is working on, with the tickets collected for it and those needed.
/// Stage 0 is complete from the start; stage n takes n tickets.
/// </summary>
public readonly record struct PassStage(int StageIndex, int Progress, int Target)
{
    /// <summary>Number of stages with prizes. The bonus stages after them only fill the bank.</summary>
    public const int Count = 31;
    public const int TicketsForBonus = 10;
    public static readonly int TicketTotal = Enumerable.Range(0, Count).Sum();

    public bool IsBonus => StageIndex >= Count;
    public float Part => (float)Progress / Target;
    /// <summary>Number of stages with prizes that the player has completed.</summary>
    public int Reached => Math.Min(StageIndex, Count);

    public static PassStage At(int tickets)
    {
        for (var stage = 1; stage < Count; tickets -= stage++)
            if (tickets < stage) return new(stage, tickets, stage);
        return new(Count + tickets / TicketsForBonus, tickets % TicketsForBonus, TicketsForBonus);
    }
}
