namespace Cubegrove.Game.Services;

/// <summary>
/// Chooses the difficulty of the next level for this player: easier after many losses, harder after many wins.
/// After an easier level, the levels are normal again until the player has lost some of them, or has won one.
/// Harder levels continue until another strategy applies.
/// </summary>
partial class FeatureAndStrategyManager
{
    readonly Saved<int> difficultyId = new("zvq_KeyDifficultyID_FeatureAndStrategyManager");
    /// <summary>Number of levels that the player still has to lose before another level is made easier.</summary>
    readonly Saved<int> difficultyInterval = new("zvq_KeyDifficultyInterval_FeatureAndStrategyManager");

    StrategyId Difficulty
    {
        get => (StrategyId)difficultyId.Value;
        set => difficultyId.Value = (int)value;
    }

    /// <summary>True if an active strategy changes the difficulty of levels.</summary>
    public bool ChangesDifficulty => activeStrategies.Any(static strategy => IsEasier(strategy) || IsHarder(strategy));

    static bool IsEasier(StrategyId strategy) => strategy is >= StrategyId.Reduce_Difficulty_1 and <= StrategyId.Reduce_Difficulty_3;
    static bool IsHarder(StrategyId strategy) => strategy is >= StrategyId.Increase_Difficulty_1 and <= StrategyId.Increase_Difficulty_3;

    /// <summary>Returns the difficulty strategy for the level that begins.</summary>
    public StrategyId GetDifficultyId() => IsEasier(Difficulty) && difficultyInterval > 0 ? StrategyId.none : Difficulty;

    /// <summary>Called when a level begins. If it was made easier, the following levels have normal difficulty.</summary>
    public void ApplyReduceInterval()
    {
        if (!IsEasier(Difficulty) || difficultyInterval > 0) return;
        SetDifficultyInterval(PlayerFacts.CurrentLevelIndex switch { < 500 => 2, < 1000 => 3, _ => 4 });
        Log.InEditor($"仅在编辑器上输出，降难间隔：{difficultyInterval}");
    }

    void SetDifficultyInterval(int levels) => difficultyInterval.Value = Math.Max(levels, 0);

    /// <summary>
    /// Chooses the strongest of the active strategies; harder levels take precedence over easier ones. If there is none, harder levels
    /// continue.
    /// </summary>
    void ChooseDifficultyId()
    {
        var strongest = activeStrategies.Where(static strategy => IsEasier(strategy) || IsHarder(strategy)).DefaultIfEmpty().Max();
        if (strongest != StrategyId.none || !IsHarder(Difficulty)) Difficulty = strongest;
    }
}
