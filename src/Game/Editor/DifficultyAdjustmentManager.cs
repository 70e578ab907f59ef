namespace Cubegrove.Game.Editor;

/// <summary>For designers: while a level is played, its display says how much of the goals is missing, and from where on that is too much.</summary>
public sealed class DifficultyAdjustmentManager
{
    readonly Saved<bool> showsInfo = new("KeyShowDifficultyInfo_DifficultyAdjustmentManager");

    public static DifficultyAdjustmentManager Instance => RunningGame.Get<DifficultyAdjustmentManager>();

    public bool GetShowInfo() => showsInfo;
    public void SetShowInfo(bool shows) => showsInfo.Value = shows;

    /// <summary>Counts until the game ends.</summary>
    public float Factor { get; set; } = 1;
}
