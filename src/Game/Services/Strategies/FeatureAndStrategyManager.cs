namespace Cubegrove.Game.Services;

/// <summary>Measures how somebody plays. Does not run yet.</summary>
public sealed class FeatureAndStrategyManager
{
    public static FeatureAndStrategyManager Instance => RunningGame.Get<FeatureAndStrategyManager>();

    public StrategyUserStats mUserInfo { get; } = new();

    /// <summary>Whether the game does that for this player.</summary>
    public bool HasActiveStrategy(StrategyId strategy) => false;

    public void OnLevelPassed() { }

    /// <summary>At the start of a level: who plays how, and what that means for its difficulty.</summary>
    public void RefreshUserCategories() { }
    public StrategyId GetDifficultyId() => StrategyId.none;
    public void ApplyReduceInterval() { }
}

public sealed class StrategyUserStats
{
    readonly Saved<int> totalOpenNum = new("zvq_KeyTotalOpenNum_FeatureAndStrategyManager");

    /// <summary>Days with at least one start.</summary>
    public int TotalOpenNum => totalOpenNum;
}
