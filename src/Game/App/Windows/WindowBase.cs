using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.App;

/// <summary>
/// Base of every window. A derived class only defines the content.
/// The frame, title and close button, and the animations when the window opens and closes, are defined here for all of them.
/// </summary>
public abstract partial class WindowBase : Node
{
    protected readonly Text mTextTitle = Label(Violet, size: Huge);
    protected readonly Button mButtonClose = new("ui/close");
    protected readonly Picture mRibbon = new("ui/ribbon-red") { Width = 530 };
    protected readonly Bubble mBubble = new();

    readonly Flow content = new(down: true) { Gap = 20, Wide = true, Tall = true }, top = Row();
    readonly Node blocker = new() { Floats = true, Wide = true, Tall = true };
    Action? onClosed;

    /// <summary>Creates a window. <paramref name="title"/> is a key of the text table; without it there is no title ribbon.</summary>
    protected WindowBase(string title = "")
    {
        Name = GetType().Name;
        if (title != "") mTextTitle.Localise(title); else mRibbon.Active = false;
        mAc_ESC = OnClose;
        mButtonClose.Clicked += OnClose;
        Attach(new Visibility());
    }

    /// <summary>Sets the content of the window from top to bottom. Called once, in the constructor.</summary>
    protected void Fill(params ReadOnlySpan<Node> parts)
    {
        content.Add(parts);
        BuildAs(Form.Popup);
    }

    /// <summary>Like <see cref="Fill"/>, but with rays of light behind the content instead of a panel. For special occasions.</summary>
    protected void FillFree(params ReadOnlySpan<Node> parts)
    {
        isFree = true;
        Fill(parts);
    }

    /// <summary>Like <see cref="Fill"/>, but with a landscape that fills the screen behind the content.</summary>
    /// <param name="effects">Layer of effects in front of the landscape.</param>
    protected void FillScene(string landscape, Node? effects, params ReadOnlySpan<Node> parts)
    {
        // aligned to the top, so that wide stages cut off the ground, not the sky
        var place = new Node { Wide = true, Tall = true }.With(new Backdrop(landscape).In(Top));
        if (effects != null) place.Add(effects);
        FillScene(place, parts);
    }

    /// <summary>The same with a landscape that consists of several parts.</summary>
    protected void FillScene(Node landscape, params ReadOnlySpan<Node> parts)
    {
        this.landscape = landscape;
        content.Add(parts);
        BuildAs(Form.Scene);
    }

    /// <summary>Sets the parts in the header of a page or above a pop-up, such as coins and lives.</summary>
    protected void FillTop(params ReadOnlySpan<Node> parts) => top.Add(parts);

    /// <summary>Sets the content of a window without frame and title, which uses the whole screen.</summary>
    protected void FillStage(params ReadOnlySpan<Node> parts)
    {
        (Wide, Tall) = (true, true);
        mUI = new Node { Wide = true, Tall = true }.With(parts);
        Add(mUI, mBubble, blocker);
    }

    // ---- opening and closing

    /// <summary>Fixed drawing order among the windows. If null, the window is placed in front of all others whenever it is shown.</summary>
    public int? FixedOrder { get; protected init => Order = field = value; }

    /// <summary>Order of the foremost part of a scene, such as the tips over the board. All windows over the scene are in front of it.</summary>
    internal const int HighestSceneOrder = 2;
    internal const int TopOrder = 10_000;

    /// <summary>Called by the close button and the back key. Closes the window by default.</summary>
    protected virtual void OnClose()
    {
        PlayClick();
        Close();
    }

    /// <summary>Closes the window with an animation, during which taps are ignored, and then calls a function.</summary>
    public void Close(Action? then = null)
    {
        GameUtils.HideFade(mUI, mBG, () =>
        {
            Active = false;
            then?.Invoke();
        }, shrinks: form != Form.Scene);
    }

    /// <summary>Ends a closing animation at once, so that it can't hide the window after it has been opened again.</summary>
    internal void EndClosing() => mUI.Get<DelayedHide>()?.Finish();

    protected virtual void PopIn()
    {
        if (form is null or Form.Scene) GameUtils.Show(mUI);
        else GameUtils.ShowPop(mUI, form == Form.Popup ? mBG : null, isFree ? .93f : GameUtils.Darkness);
        if (form == Form.Scene) FadeInScene();
        if (form == Form.Page) GameUtils.Show(mBG);
    }

    /// <summary>
    /// Called when the language or the player's data has changed while the window is open. Needed for composed texts; those with a key
    /// follow the language by themselves.
    /// </summary>
    protected virtual void Refresh() { }

    /// <summary>Sets a function that is called once, when the window is hidden the next time. Not called when the scene ends.</summary>
    public void SetOnClosed(Action? call) => onClosed = call;

    /// <summary>Removes and returns the function of <see cref="SetOnClosed"/>, so that it can be passed on to a reward pop-up.</summary>
    protected Action? TakeOnClosed()
    {
        var call = onClosed;
        onClosed = null;
        return call;
    }

    /// <summary>
    /// Claims prizes, closes the window and shows them in the reward pop-up. The function of <see cref="SetOnClosed"/> is called when the
    /// pop-up closes.
    /// </summary>
    protected void LeaveWithPrize(Func<RewardBundle> claim)
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        LeaveWithItems(claim().ToItems(), coinsBefore);
    }

    /// <summary>Like <see cref="LeaveWithPrize"/>, for prizes that the player has already received.</summary>
    protected void LeaveWithItems(IReadOnlyList<PrizeShowItem> items, int coinsBefore)
    {
        var then = TakeOnClosed();
        Active = false;
        MultiItemGetWindow.Open(items, coinsBefore, then);
    }

    /// <summary>
    /// Fades the window out and lets the won coins fly to the coin counter. For prizes that need no pop-up, since the window has shown
    /// them.
    /// </summary>
    protected void LeaveWithCoins(Node from, int coins, int coinsBefore)
    {
        IsBlocked = true;
        FadeTo(0, .2f).Then(() =>
        {
            var (start, then) = (from.OnStage, TakeOnClosed());
            (Active, Alpha) = (false, 1);
            PropCollectWindow.ShowGain(start, coins, coinsBefore, then);
        });
    }

    /// <summary>
    /// Does what all windows do when they are shown and hidden. As a separate behaviour, so that derived classes can override OnShown and
    /// OnHidden without calling the base.
    /// </summary>
    sealed class Visibility : Behaviour
    {
        WindowBase Window => (WindowBase)Node;

        protected override void OnShown()
        {
            LocalizationManager.Instance.LanguageChanged += Window.Refresh;
            PlayerDataManager.Instance.mAc_Refresh += Window.Refresh;
            RunningGame.Current.Screen.Resized += Window.KeepClear;
            Window.KeepClear();
            Window.PopIn();
        }

        protected override void OnHidden()
        {
            LocalizationManager.Instance.LanguageChanged -= Window.Refresh;
            PlayerDataManager.Instance.mAc_Refresh -= Window.Refresh;
            RunningGame.Current.Screen.Resized -= Window.KeepClear;
            Window.IsBlocked = false;
            if (Window.Parent is not { Shown: true } panels) return;
            PanelHelper.OnClosed();
            Window.TakeOnClosed()?.Invoke();
        }
    }

    // ---- back key

    /// <summary>
    /// Called by the back key; closes the window by default. If null, the window behind this one handles the key. An empty function
    /// disables it.
    /// </summary>
    public Action? mAc_ESC;

    internal bool UsesBackKey => mAc_ESC != null || IsBlocked;

    /// <summary>Handles the back key. Ignored while the window is blocked or closing.</summary>
    public void OnEscape()
    {
        if (!IsBlocked && !mUI.IgnoresTaps) mAc_ESC?.Invoke();
    }

    /// <summary>Closes the window when the player taps anywhere, or presses Enter. For windows without buttons.</summary>
    protected void CloseOnAnyTap()
    {
        ClosesOnAnyTap = true;
        ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => OnClose();
    }

    internal bool ClosesOnAnyTap { get; private set; }

    /// <summary>True to ignore taps and the back key during an animation. Reset when the window is hidden.</summary>
    protected bool IsBlocked
    {
        get => blocker.BlocksTaps;
        set => blocker.BlocksTaps = value;
    }
}
