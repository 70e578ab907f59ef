namespace Cubegrove.Game.Services;

/// <summary>
/// How hard the next level should be for this player: easier after many losses, harder after many wins. Each level is reported with it.
/// Easier is one level only; then some have to be lost, or one won, before the next. Harder stays until something else fits.
/// </summary>
partial class FeatureAndStrategyManager
{
    readonly Saved<int> difficultyId = new("zvq_KeyDifficultyID_FeatureAndStrategyManager");
    /// <summary>So many levels have to be lost until one may be easier again.</summary>
    readonly Saved<int> difficultyInterval = new("zvq_KeyDifficultyInterval_FeatureAndStrategyManager");

    StrategyId Difficulty
    {
        get => (StrategyId)difficultyId.Value;
        set => difficultyId.Value = (int)value;
    }

    /// <summary>Whether one of the present strategies is about it.</summary>
    public bool ChangesDifficulty => activeStrategies.Any(static strategy => IsEasier(strategy) || IsHarder(strategy));

    static bool IsEasier(StrategyId strategy) => strategy is >= StrategyId.Reduce_Difficulty_1 and <= StrategyId.Reduce_Difficulty_3;
    static bool IsHarder(StrategyId strategy) => strategy is >= StrategyId.Increase_Difficulty_1 and <= StrategyId.Increase_Difficulty_3;

    /// <summary>For the level that begins.</summary>
    public StrategyId GetDifficultyId() => IsEasier(Difficulty) && difficultyInterval > 0 ? StrategyId.none : Difficulty;

    /// <summary>An easier level begins: the next ones are not.</summary>
    public void ApplyReduceInterval()
    {
        if (!IsEasier(Difficulty) || difficultyInterval > 0) return;
        SetDifficultyInterval(PlayerFacts.CurrentLevelIndex switch { < 500 => 2, < 1000 => 3, _ => 4 });
        Log.InEditor($"仅在编辑器上输出，降难间隔：{difficultyInterval}");
    }

    void SetDifficultyInterval(int levels) => difficultyInterval.Value = Math.Max(levels, 0);

    /// <summary>The strongest of what fits, and harder beats easier.</summary>
    void ChooseDifficultyId()
    {
        var strongest = activeStrategies.Where(static strategy => IsEasier(strategy) || IsHarder(strategy)).DefaultIfEmpty().Max();
        if (strongest != StrategyId.none || !IsHarder(Difficulty)) Difficulty = strongest;
    }
}
