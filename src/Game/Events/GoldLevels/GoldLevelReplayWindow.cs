using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Shown when the player has given up a gold level. Offers to play it again.</summary>
public sealed class GoldLevelReplayWindow : WindowBase
{
    readonly Bar mProgress = Bar();
    readonly Button mButtonReplay = Button(Green, "TryAgain", size: Huge);

    public GoldLevelReplayWindow() : base("GoldLevelTitle") => Fill(
        Showcase(Blue, "ui/coins-large"),
        mProgress,
        Paragraph("GoldLevelGetCoin", Large),
        Buttons(mButtonReplay));

    protected override void OnCreated() => mButtonReplay.OnTap(() =>
    {
        GamePlay.mGameStatus.startBoosters.Clear();
        Close();
        LevelExits.StartInPlace();
    });

    protected override void OnShown()
    {
        var schedule = GoldLevelSchedule.Instance;
        mProgress.Show(schedule.GetProgress(ProgressManager.Instance.currentLevelIndex), schedule.GetGoldLevelInterval());
    }

    protected override void OnClose()
    {
        PlayClick();
        IsBlocked = true;
        LevelExits.ToMap();
    }
}
