using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Shows the player's tickets for the wheel of luck, and the progress to the next ticket. A tap opens the wheel.</summary>
public sealed class LevelPreviewLuckDrawWidget : Button
{
    readonly Text mTextProgress = Label(Violet), mTextTicketNum = Label(Violet);
    /// <summary>Steps towards the next ticket. Hidden while there are none, because nothing in the game counts steps yet.</summary>
    readonly Node mProgress;

    public LevelPreviewLuckDrawWidget() : base("ui/pill") => Add(Row(
        Picture("ui/coins-3", Normal), Golden(Normal).Show(LuckDrawManager.LargestJackpot),
        mProgress = Row(Picture("ui/luck", Normal), mTextProgress),
        Picture("ui/ticket", Normal), mTextTicketNum));

    protected override void OnCreated() => this.OnTap(OnClicked);

    /// <summary>The number of tickets changes while the preview is open: the player can use them, or buy packs that contain some.</summary>
    protected override void OnShown() => Every(1, Refresh);

    public void Refresh()
    {
        var wheel = LuckDrawManager.Instance;
        Active = wheel.IsValid;
        mProgress.Active = wheel.Progress > 0;
        mTextProgress.Show($"{wheel.Progress}/{wheel.GetStageTarget()}");
        mTextTicketNum.Show(wheel.GetTicketNum());
    }

    static void OnClicked() => LuckDrawManager.Instance.Open();
}
