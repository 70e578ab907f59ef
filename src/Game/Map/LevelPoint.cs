using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Level on the main map.</summary>
public sealed class LevelPoint : MapPoint
{
    public override void Refresh(int slot)
    {
        var index = slot - LevelMap.ID_Offset;
        var level = ProgressManager.Instance.GetLevelInfo(index);
        Show(level, level == null ? Locked : LookOf(level), index == ProgressManager.Instance.currentLevelIndex,
            hasPrize: level is { isGoldLevel: true } && PlayerDataManager.Instance.inventory.hasGetProgressPrize < index);
    }

    /// <summary>Returns the image for a level. A level that was just reached stays locked until the map has shown the progress.</summary>
    public static string LookOf(LevelInfo level) =>
        MapProgress.ReachedLevel < level.index || !level.HasFile ? Locked
            : LookOf(level.difficulty, isCurrent: level.index == ProgressManager.Instance.currentLevelIndex);

    public static string LookOf(LevelDifficulty difficulty, bool isCurrent) => (difficulty, isCurrent) switch
    {
        (LevelDifficulty.hard, false) => "map/point-hard",
        (LevelDifficulty.hard, true) => "map/point-hard-current",
        (LevelDifficulty.veryHard, false) => "map/point-very-hard",
        (LevelDifficulty.veryHard, true) => "map/point-very-hard-current",
        (_, false) => "map/point-done",
        (_, true) => "map/point-current",
    };

    protected override string ForFestival(string image) => Festivals.Instance.VersionOf(image);

    protected override void Choose(LevelInfo level) => PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level));
}
