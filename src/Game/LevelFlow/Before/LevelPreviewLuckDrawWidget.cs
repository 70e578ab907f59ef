using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Shows the player's tickets for the wheel of luck, and the progress to the next ticket. A tap opens the wheel.</summary>
public sealed class LevelPreviewLuckDrawWidget : Button
{
    readonly Text mTextProgress = Label(Violet), mTextTicketNum = Label(Violet);
    /// <summary>Hidden before the first step, because nothing in the game counts steps yet.</summary>
    readonly Node mProgress;

    public LevelPreviewLuckDrawWidget() : base("ui/pill") => Add(Row(
        Picture("ui/coins-3", Normal), Golden(Normal).Show(LuckDrawManager.LargestJackpot),
        mProgress = Row(Picture("ui/luck", Normal), mTextProgress),
        Picture("ui/ticket", Normal), mTextTicketNum));

    /// <summary>Raised when the player has closed the wheel and may have won boosters.</summary>
    public event Action? Closed;

    protected override void OnCreated() => Clicked += OnClicked;

    /// <summary>The wheel and packs with tickets can also be opened from the holiday's entries above the window.</summary>
    protected override void OnShown() => Every(1, Refresh);

    public void Refresh()
    {
        var wheel = LuckDrawManager.Instance;
        Active = wheel.IsValid;
        mProgress.Active = wheel.Progress > 0;
        mTextProgress.Show($"{wheel.Progress}/{wheel.GetStageTarget()}");
        mTextTicketNum.Show(wheel.GetTicketNum());
    }

    void OnClicked()
    {
        PlayClick();
        LuckDrawManager.Instance.Open(OnClosed);
    }

    void OnClosed()
    {
        Refresh();
        Closed?.Invoke();
    }
}
