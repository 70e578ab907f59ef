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
        if (title != "") mTextTitle.Say(title); else mRibbon.Active = false;
        mAc_ESC = OnClose;
        mButtonClose.Clicked += OnClose;
        Attach(new Visibility());
    }

    /// <summary>Sets the content of the window from top to bottom. Called once, in the constructor.</summary>
    protected void Fill(params ReadOnlySpan<Node> parts)
    {
        content.Add(parts);
        Dress(Form.Popup);
    }

    /// <summary>Like <see cref="Fill"/>, but without a panel: the content stands in rays of light. For special occasions.</summary>
    protected void FillFree(params ReadOnlySpan<Node> parts)
    {
        isFree = true;
        Fill(parts);
    }

    /// <summary>Like <see cref="Fill"/>, but with a landscape that fills the screen behind the content.</summary>
    /// <param name="air">Layer of effects in front of the landscape.</param>
    protected void FillScene(string landscape, Node? air, params ReadOnlySpan<Node> parts)
    {
        // aligned to the top, so that wide stages cut off the ground, not the sky
        var place = new Node { Wide = true, Tall = true }.With(new Backdrop(landscape).In(Top));
        if (air != null) place.Add(air);
        FillScene(place, parts);
    }

    /// <summary>The same with a landscape that consists of several parts.</summary>
    protected void FillScene(Node landscape, params ReadOnlySpan<Node> parts)
    {
        this.landscape = landscape;
        content.Add(parts);
        Dress(Form.Scene);
    }

    /// <summary>Sets the parts in the header of a page or above a pop-up, such as coins and lives.</summary>
    protected void FillTop(params ReadOnlySpan<Node> parts) => top.Add(parts);

    /// <summary>Sets the content of a window without frame and title, which uses the whole stage.</summary>
    protected void FillStage(params ReadOnlySpan<Node> parts)
    {
        (Wide, Tall) = (true, true);
        mUI = new Node { Wide = true, Tall = true }.With(parts);
        Add(mUI, mBubble, blocker);
    }

    // ---- opening and closing

    /// <summary>Fixed drawing order among the windows. If null, each showing places the window in front of the open ones.</summary>
    public int? FixedOrder { get; protected init => Order = field = value; }

    internal const int TopOrder = 10_000;

    /// <summary>Called by the close button and the back key. Closes the window by default.</summary>
    protected virtual void OnClose()
    {
        PlayClick();
        Close();
    }

    /// <summary>Closes the window with an animation, during which it takes no taps, and calls <paramref name="then"/>.</summary>
    public void Close(Action? then = null)
    {
        if (Parent != null) Shield.Raise(Parent);
        GameUtils.HideFade(mUI, mBG, () =>
        {
            Active = false;
            then?.Invoke();
        }, shrinks: form != Form.Scene);
    }

    /// <summary>Completes a running closing animation at once, so that it can't hide the window after it has been shown again.</summary>
    internal void EndClosing() => mUI.Get<Leaving>()?.Finish();

    protected virtual void PopIn()
    {
        if (form is null or Form.Scene) GameUtils.Show(mUI);
        else GameUtils.ShowPop(mUI, form == Form.Popup ? mBG : null, isFree ? .93f : GameUtils.Darkness);
        if (form == Form.Scene) UnfoldScene();
    }

    /// <summary>
    /// Called when the language or the player's data changes while the window is open. Texts with a key update themselves.
    /// </summary>
    protected virtual void Refresh() { }

    /// <summary>Sets a call for the next time that the window is hidden for any reason but the end of the scene.</summary>
    public void SetOnClosed(Action? call) => onClosed = call;

    /// <summary>Returns the call of <see cref="SetOnClosed"/> and removes it, for windows that pass it on to a reward pop-up.</summary>
    protected Action? TakeOnClosed()
    {
        var call = onClosed;
        onClosed = null;
        return call;
    }

    /// <summary>Closes the window and shows the claimed prizes in the reward pop-up, which then makes the call set for closing.</summary>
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

    /// <summary>Fades the window out and lets coins fly to the coin counter, for prizes that the player has already seen.</summary>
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

    /// <summary>Handles showing and hiding, so that derived classes need not call the base when they override the hooks.</summary>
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
            Shield.Raise(panels);
            Window.TakeOnClosed()?.Invoke();
        }
    }

    // ---- back key

    /// <summary>Action of the back key. If null, the key goes to the window behind this one. An empty action disables the key.</summary>
    public Action? mAc_ESC;

    internal bool UsesBackKey => mAc_ESC != null || IsBlocked;

    /// <summary>Handles the back key. Ignored while the window is blocked or closing.</summary>
    public void OnEscape()
    {
        if (!IsBlocked && !mUI.IgnoresTaps) mAc_ESC?.Invoke();
    }

    /// <summary>True to ignore taps and the back key during an animation. Reset when the window is hidden.</summary>
    protected bool IsBlocked
    {
        get => blocker.BlocksTaps;
        set => blocker.BlocksTaps = value;                   // always present, to stop also a second tap in the same step
    }
}
