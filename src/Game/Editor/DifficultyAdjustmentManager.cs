namespace Cubegrove.Game.Editor;

/// <summary>Settings of a display for designers, which shows during a level how far the player is from the goals.</summary>
public sealed class DifficultyAdjustmentManager
{
    readonly Saved<bool> showsInfo = new("KeyShowDifficultyInfo_DifficultyAdjustmentManager");

    public static DifficultyAdjustmentManager Instance => RunningGame.Get<DifficultyAdjustmentManager>();

    public bool GetShowInfo() => showsInfo;
    public void SetShowInfo(bool shows) => showsInfo.Value = shows;

    /// <summary>Second number of the display, to compare the remaining share of the goals with. Not saved.</summary>
    public float Factor { get; set; } = 1;
}
