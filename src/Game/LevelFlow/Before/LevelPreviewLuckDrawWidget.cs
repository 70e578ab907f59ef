using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.LevelFlow;

/// <summary>While the wheel of luck turns for tickets: how many there are, and the way there.</summary>
public sealed class LevelPreviewLuckDrawWidget : Button
{
    readonly Text mTextProgress = Label(Violet), mTextTicketNum = Label(Violet);

    public LevelPreviewLuckDrawWidget() : base("ui/pill") => Add(Row(
        Picture("ui/coins-3", Normal), Golden(Normal).Show(10000),
        Picture("ui/luck", Normal), mTextProgress,
        Picture("ui/ticket", Normal), mTextTicketNum));

    /// <summary>Boosters may have been won there.</summary>
    public event Action? Closed;

    protected override void OnCreated() => Clicked += OnClicked;

    public void Refresh()
    {
        var wheel = LuckDrawManager.Instance;
        Active = wheel.IsValid;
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
