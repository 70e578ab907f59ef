namespace Cubegrove.Game.Services.Simulated;

/// <summary>
/// Shows the dialogs of the simulated phone (<see cref="DeviceSheet"/>) and lets the player answer them.
/// They run in a second <see cref="RunningGame"/>, which is drawn over the actual game. The actual game is paused meanwhile.
/// </summary>
public sealed class DeviceScreen : IDisposable
{
    const float FadeOutSeconds = .3f;

    readonly RunningGame game;
    DeviceSheet? shown;
    SheetPanel? panel;

    public DeviceScreen(RunningGame covered, IHostDevice device)
    {
        game = covered.CreateSibling();
        game.Provide(device);
        using (game.Enter()) Screen.Scenery = new SheetShade();
        Screen.Keys.ReadClipboard = () => covered.Screen.Keys.Clipboard;
        Screen.Keys.Copied += text => covered.Screen.Keys.Clipboard = text;
    }

    public Screen Screen => game.Screen;

    /// <summary>True while a dialog is open or fades out.</summary>
    public bool IsVisible => panel is { Darkness: > 0 };

    /// <summary>Called before each frame with the dialog that is open, if any, and the real time since the last frame.</summary>
    public void Update(DeviceSheet? sheet, double seconds)
    {
        using var entry = game.Enter();
        if (sheet != shown)
        {
            game.DropInput();                                // a finger may still touch the previous dialog
            shown = sheet;
            if (sheet != null) Open(sheet); else panel?.FadeTo(0, FadeOutSeconds);
        }
        if (sheet == null && !IsVisible) return;
        game.CatchUp(seconds);
        Screen.Scenery!.Alpha = panel!.Darkness;
        (sheet as VideoSheet)?.Advance((float)seconds);
    }

    void Open(DeviceSheet sheet)
    {
        Screen.Clear();
        Screen.Add(panel = SheetOf(sheet));
    }

    internal static SheetPanel SheetOf(DeviceSheet sheet) => sheet switch
    {
        VideoSheet video => new VideoSheetPanel(video),
        AccountSheet account => new AccountSheetPanel(account),
        _ => new PurchaseSheetPanel((PurchaseSheet)sheet),
    };

    public void Dispose() => game.Dispose();
}

/// <summary>
/// Darkens the game behind a dialog. If the window is wider than the stage, the scenery does that for the whole window, so that no edges
/// are visible.
/// </summary>
sealed class SheetShade : Picture
{
    public const float Darkest = .86f;

    public SheetShade() : base("ui/blank") => (Floats, Wide, Tall, Tint, Alpha) = (true, true, true, Darkness.Ink, Darkest);

    protected override void DrawSelf(DrawList list)
    {
        var screen = RunningGame.Current.Screen;
        if (this == screen.Scenery || !screen.HasSides || screen.Scenery is not SheetShade) base.DrawSelf(list);
    }
}

/// <summary>Panel in the middle of a darkened screen. Its grey button and Escape return to the game.</summary>
abstract class SheetPanel : Node
{
    const float PanelWidth = 560;

    protected readonly Button mButtonCancel;
    readonly SheetShade mBG = new();
    readonly Picture mPanel = new("ui/panel") { Width = PanelWidth };
    readonly Action cancel;

    /// <summary>How much the dialog darkens the game at present.</summary>
    public float Darkness => mBG.Alpha * Alpha;

    protected SheetPanel(Action cancel, string say = "Cancel")
    {
        (Wide, Tall, this.cancel) = (true, true, cancel);
        mButtonCancel = Button(Grey, say);
        mButtonCancel.Clicked += cancel;
    }

    protected override void OnUpdate()
    {
        if (RunningGame.Current.Screen.Keys.WasReleased(Key.Escape)) cancel();
    }

    protected void Fill(params ReadOnlySpan<Node> parts) => Add(mBG, mPanel.With(Column(parts).Gap(Large).Wide().Inside()));

    protected override void OnShown() => GameUtils.ShowPop(mPanel, mBG, SheetShade.Darkest);
}

/// <summary>Shows the countdown of a video, and a button to skip it.</summary>
sealed class VideoSheetPanel : SheetPanel
{
    readonly VideoSheet sheet;
    readonly Bar mProgress = Bar();

    public VideoSheetPanel(VideoSheet sheet) : base(sheet.Skip, "AdvertSkip")
    {
        this.sheet = sheet;
        var explanation = sheet.Format == AdFormatName.RewardedVideo ? "AdvertForReward" : "AdvertBetween";
        Fill(Picture("ui/video", Huge), Paragraph(explanation), mProgress, mButtonCancel);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        mProgress.Show((int)(VideoSheet.Length - sheet.SecondsLeft), (int)VideoSheet.Length);
    }
}

/// <summary>Asks the player to confirm a purchase.</summary>
sealed class PurchaseSheetPanel : SheetPanel
{
    readonly Button mButtonPay = Button(Green, "Buy");

    public PurchaseSheetPanel(PurchaseSheet sheet) : base(sheet.Cancel)
    {
        Fill(Golden(Huge).Show(sheet.Product.GetPriceInfo()), Paragraph("StoreIsFree"), Choice(mButtonCancel, mButtonPay));
        mButtonPay.Clicked += sheet.Pay;
    }
}

/// <summary>Shows the code of this device's account, and accepts the code of another device's account.</summary>
sealed class AccountSheetPanel : SheetPanel
{
    readonly InputField mInputField_Code = Input("AccountOther", limit: 20);
    readonly Text mTextWrong = Paragraph("AccountWrong");
    readonly Button mButtonContinue = Button(Green, "Continue");

    public AccountSheetPanel(AccountSheet sheet) : base(sheet.Cancel)
    {
        Fill(
            Picture("ui/player", Huge), Golden(Large).Show(sheet.Code), Paragraph("AccountCode"),
            mInputField_Code, mTextWrong, Choice(mButtonCancel, mButtonContinue));
        mTextWrong.Active = false;
        mInputField_Code.Changed += _ => mTextWrong.Active = false;
        mButtonContinue.Clicked += () => mTextWrong.Active = !sheet.Confirm(mInputField_Code.Value);
    }
}
