using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>The player has given a gold level up. It may begin again.</summary>
public sealed class GoldLevelReplayWindow : WindowBase
{
    readonly Bar mProgress = Bar();
    readonly Button mButtonReplay = Button(Green, "TryAgain", size: Huge);

    public GoldLevelReplayWindow() : base("GoldLevelTitle") => Fill(Showcase(Blue, "ui/coins-4"), mProgress, Paragraph("GoldLevelGetCoin", Large), Buttons(mButtonReplay));

    protected override void OnCreated() => mButtonReplay.OnTap(() =>
    {
        GamePlay.mGameStatus.startBoosters.Clear();
        Close();
        LevelExits.StartInPlace();
    });

    protected override void OnShown() =>
        mProgress.Show(GoldLevelSchedule.Instance.GetProgress(ProgressManager.Instance.currentLevelIndex), GoldLevelSchedule.Instance.GetGoldLevelInterval());

    protected override void OnClose()
    {
        PlayClick();
        IsBlocked = true;
        LevelExits.ToMap();
    }
}
