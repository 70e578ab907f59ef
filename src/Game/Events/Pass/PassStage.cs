namespace Cubegrove.Game.Events;

/// <summary>How far tickets lead: the stage that is being filled, and what it has of what it needs. The first one is there from the start, and each needs one ticket more.</summary>
public readonly record struct PassStage(int StageIndex, int Progress, int Target)
{
    /// <summary>Those with prizes. Bonus stages follow, which only fill the bank.</summary>
    public const int Count = 31;
    public const int TicketsForBonus = 10;
    public static readonly int TicketTotal = Enumerable.Range(0, Count).Sum();

    public bool IsBonus => StageIndex >= Count;
    public float Part => (float)Progress / Target;
    /// <summary>How many stages with prizes the player has reached.</summary>
    public int Reached => Math.Min(StageIndex, Count);

    public static PassStage At(int tickets)
    {
        for (var stage = 1; stage < Count; tickets -= stage++)
            if (tickets < stage) return new(stage, tickets, stage);
        return new(Count + tickets / TicketsForBonus, tickets % TicketsForBonus, TicketsForBonus);
    }
}
