using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Part of the window before a new level. Shows the player's crowns, and animates a crown won in the previous level.</summary>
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

    /// <summary>Sets the action of the play button in <see cref="PushLevelDetailWindow"/>.</summary>
    public void SetPlayAction(Action call) => onPlay = call;

    /// <summary>Called by the surrounding window whenever it shows a level.</summary>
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
    /// Opens <see cref="PushLevelDetailWindow"/>. The surrounding window is hidden,
    /// not closed, so that it keeps the boosters that the player has chosen.
    /// </summary>
    void OnDetailClicked()
    {
        if (Nearest<WindowBase>() is not { } root) return;
        root.Active = false;
        PanelHelper.ShowPanel<PushLevelDetailWindow>(window => window.Setup(difficulty, Back + onPlay, Back));

        void Back() => root.Active = true;
    }
}
