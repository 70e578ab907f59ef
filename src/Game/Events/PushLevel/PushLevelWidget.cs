using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Before a level into which the crowns bring their bombs. A crown that has come since the last level is seen to come.</summary>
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

    /// <summary>Sets what the play button does: the window around it knows that.</summary>
    public void SetPlayAction(Action call) => onPlay = call;

    /// <summary>Called by the window around it, whenever that shows a level.</summary>
    public void Show(LevelDifficulty difficulty)
    {
        this.difficulty = difficulty;
        var push = PushLevelManager.Instance;
        var (before, now) = (PushLevelManager.CrownsFor(Math.Min(push.WinCount, push.LastShownWinCount)), PushLevelManager.CrownsFor(push.WinCount));
        mProgress.Show(before);
        if (before < now) mProgress.RiseTo(now);
        push.SnapshotWinCount();
    }

    /// <summary>The window around it waits meanwhile, with what was chosen in it.</summary>
    void OnDetailClicked()
    {
        if (Nearest<WindowBase>() is not { } root) return;
        root.Active = false;
        PanelHelper.ShowPanel<PushLevelDetailWindow>(window => window.Setup(difficulty, Back + onPlay, Back));

        void Back() => root.Active = true;
    }
}
