namespace Cubegrove.Game.MiniGames;

partial class CatchThiefStartWindow
{
    readonly Pill mTextCountDown = Countdown.New(CatchThiefManager.Instance.GetRemainingSeconds);
    readonly TextButton mButtonGo = Button(Green, "FlowerGo", size: Large);

    public CatchThiefStartWindow() : base("CatchThiefTitle") => Fill(
        new ThiefChase(),
        mTextCountDown,
        Paragraph("CatchThiefDesc", Large),
        Buttons(mButtonGo));
}

/// <summary>Announces the thief on the map, and shows the time left to catch him.</summary>
public sealed partial class CatchThiefStartWindow : WindowBase
{
    const float CloseDelay = .3f;

    protected override void OnCreated() => mButtonGo.Clicked += OnClose;

    protected override void OnShown()
    {
        mButtonClose.Active = false;
        After(CloseDelay, () => mButtonClose.Active = true);
        Every(1, () => mTextCountDown.IsVisible = CatchThiefManager.Instance.GetRemainingSeconds() > 0);
    }
}
