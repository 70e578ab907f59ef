using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Events;

/// <summary>Opened before a level: explains which free bombs the player's crowns bring into it.</summary>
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
