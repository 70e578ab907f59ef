using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Events;

/// <summary>Explains what crowns are good for, in the colours of the level that is about to be played.</summary>
public sealed class PushLevelDetailWindow : LevelWindow
{
    readonly CrownSteps mStageList = new();
    readonly Button mButtonPlay = Button(Green, "Play", size: Large);
    Action? onPlay, onClose;

    public PushLevelDetailWindow() : base("Rewards") => Fill(mHard, mStageList, Paragraph("pushlvText2", Large), Buttons(mButtonPlay));

    public void Setup(LevelDifficulty difficulty, Action onPlay, Action onClose)
    {
        (this.onPlay, this.onClose) = (onPlay, onClose);
        ShowDifficulty(difficulty);
    }

    protected override void OnCreated() => mButtonPlay.OnTap(() => Close(onPlay));

    protected override void OnShown() => mStageList.Show(PushLevelManager.Instance.Crowns);

    protected override void OnClose()
    {
        PlayClick();
        Close(onClose);
    }
}
