namespace Cubegrove.Game.Editor;

/// <summary>
/// Setting for designers: levels show the missing share of the goals, and the share from which on the level counts as too hard.
/// </summary>
public sealed class DifficultyAdjustmentManager
{
    readonly Saved<bool> showsInfo = new("KeyShowDifficultyInfo_DifficultyAdjustmentManager");

    public static DifficultyAdjustmentManager Instance => RunningGame.Get<DifficultyAdjustmentManager>();

    public bool GetShowInfo() => showsInfo;
    public void SetShowInfo(bool shows) => showsInfo.Value = shows;

    /// <summary>Factor for that limit. It is not saved.</summary>
    public float Factor { get; set; } = 1;
}
