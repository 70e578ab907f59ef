using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Shows the player's crowns before a level into which they bring bombs, and animates a crown won since the last level.</summary>
public sealed class PushLevelWidget : Picture
{
    readonly CrownProgress mProgress = new();
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    LevelDifficulty difficulty;
    Action? onPlay;

    public PushLevelWidget() : base("ui/well")
    {
        Wide = true;
        mButtonDetail.Width = 60;
        Add(Row(mProgress, mButtonDetail).Wide());
        mButtonDetail.OnTap(OnDetailClicked);
    }

    /// <summary>Sets what the play button of the window with the details does.</summary>
    public void SetPlayAction(Action call) => onPlay = call;

    /// <summary>Called by the window around it, whenever that shows a level.</summary>
    public void Show(LevelDifficulty difficulty)
    {
        this.difficulty = difficulty;
        var push = PushLevelManager.Instance;
        var before = PushLevelManager.CrownsFor(Math.Min(push.WinCount, push.LastShownWinCount));
        var now = push.Crowns;
        mProgress.Show(before);
        if (before < now) mProgress.RiseTo(now);
        push.SnapshotWinCount();
    }

    /// <summary>
    /// Opens the window with the details. The window around this widget is hidden meanwhile, and keeps what the player has chosen.
    /// </summary>
    void OnDetailClicked()
    {
        if (Nearest<WindowBase>() is not { } root) return;
        root.Active = false;
        PanelHelper.ShowPanel<PushLevelDetailWindow>(window => window.Setup(difficulty, Back + onPlay, Back));

        void Back() => root.Active = true;
    }
}
