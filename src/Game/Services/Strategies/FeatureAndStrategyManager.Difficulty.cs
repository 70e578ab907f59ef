namespace Cubegrove.Game.Services;

/// <summary>
/// Chooses the difficulty of the next level for this player: easier after many losses, harder after many wins. An easier level is
/// followed by normal ones, until the player has lost some levels or won one. Harder levels go on until another strategy matches.
/// </summary>
partial class FeatureAndStrategyManager
{
    readonly Saved<int> difficultyId = new("zvq_KeyDifficultyID_FeatureAndStrategyManager");
    /// <summary>Number of levels that the player has to lose before a level may be easier again.</summary>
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

    /// <summary>Called when a level begins. If it is an easier one, the following levels have normal difficulty again.</summary>
    public void ApplyReduceInterval()
    {
        if (!IsEasier(Difficulty) || difficultyInterval > 0) return;
        SetDifficultyInterval(PlayerFacts.CurrentLevelIndex switch { < 500 => 2, < 1000 => 3, _ => 4 });
        Log.InEditor($"仅在编辑器上输出，降难间隔：{difficultyInterval}");
    }

    void SetDifficultyInterval(int levels) => difficultyInterval.Value = Math.Max(levels, 0);

    /// <summary>Chooses the strongest matching strategy; harder ones take precedence over easier ones.</summary>
    void ChooseDifficultyId()
    {
        var strongest = activeStrategies.Where(static strategy => IsEasier(strategy) || IsHarder(strategy)).DefaultIfEmpty().Max();
        if (strongest != StrategyId.none || !IsHarder(Difficulty)) Difficulty = strongest;
    }
}
