namespace Cubegrove.Game.Editor;

/// <summary>Setting for designers: levels show which share of the goals is missing, and from which share on that is too much.</summary>
public sealed class DifficultyAdjustmentManager
{
    readonly Saved<bool> showsInfo = new("KeyShowDifficultyInfo_DifficultyAdjustmentManager");

    public static DifficultyAdjustmentManager Instance => RunningGame.Get<DifficultyAdjustmentManager>();

    public bool GetShowInfo() => showsInfo;
    public void SetShowInfo(bool shows) => showsInfo.Value = shows;

    /// <summary>Share of missing goals from which on a level counts as too hard. It is not saved.</summary>
    public float Factor { get; set; } = 1;
}
