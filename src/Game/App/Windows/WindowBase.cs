using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.App;

/// <summary>
/// Base of every window. A layout says what is in the window; all around that comes from here,
/// so that frame, title and close button, the way in and the way out are the same everywhere and change in one place.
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

    /// <summary>Covers and signs need no title.</summary>
    protected WindowBase(string title = "")
    {
        Name = GetType().Name;
        if (title != "") mTextTitle.Say(title); else mRibbon.Active = false;
        mAc_ESC = OnClose;
        mButtonClose.Clicked += OnClose;
        Attach(new Comings());
    }

    /// <summary>The one call of every layout: what is in the window, from top to bottom.</summary>
    protected void Fill(params ReadOnlySpan<Node> parts)
    {
        content.Add(parts);
        Dress(Form.Popup);
    }

    /// <summary>The same for what is festive: it stands freely in its own light, with no panel around it.</summary>
    protected void FillFree(params ReadOnlySpan<Node> parts)
    {
        isFree = true;
        Fill(parts);
    }

    /// <summary>The same for a window that is a place of its own: what is in it stands in a country that fills the screen.</summary>
    /// <param name="air">What is on the move in it.</param>
    protected void FillScene(string country, Node? air, params ReadOnlySpan<Node> parts)
    {
        var place = new Node { Wide = true, Tall = true }.With(new Backdrop(country).In(Top));       // a wide stage cuts the ground off, not the sky
        if (air != null) place.Add(air);
        FillScene(place, parts);
    }

    /// <summary>With a country that lives.</summary>
    protected void FillScene(Node country, params ReadOnlySpan<Node> parts)
    {
        this.country = country;
        content.Add(parts);
        Dress(Form.Scene);
    }

    /// <summary>Coins, lives and the like: in a page's header, or above a pop-up.</summary>
    protected void FillTop(params ReadOnlySpan<Node> parts) => top.Add(parts);

    /// <summary>The layout of covers, signs and whatever else stands freely on the stage, with no panel around it.</summary>
    protected void FillStage(params ReadOnlySpan<Node> parts)
    {
        (Wide, Tall) = (true, true);
        mUI = new Node { Wide = true, Tall = true }.With(parts);
        Add(mUI, mBubble, blocker);
    }

    // ---- in and out

    /// <summary>Where it always stands among the windows. Without it each showing puts it over those that are open.</summary>
    public int? FixedOrder { get; protected init => Order = field = value; }

    internal const int OverAll = 10_000;

    /// <summary>The close button and the back key. Closing is all that most windows do then.</summary>
    protected virtual void OnClose()
    {
        PlayClick();
        Close();
    }

    /// <summary>The panel shrinks and the game behind it grows light; then the window is hidden. From now on it takes no taps.</summary>
    public void Close(Action? then = null)
    {
        if (Parent != null) Shield.Raise(Parent);
        GameUtils.HideFade(mUI, mBG, () =>
        {
            Active = false;
            then?.Invoke();
        }, shrinks: form != Form.Scene);
    }

    /// <summary>Who closes it in the same moment in which somebody shows it again must not hide the new showing.</summary>
    internal void EndClosing() => mUI.Get<Leaving>()?.Finish();

    protected virtual void PopIn()
    {
        if (form is null or Form.Scene) GameUtils.Show(mUI);
        else GameUtils.ShowPop(mUI, form == Form.Popup ? mBG : null, isFree ? .93f : GameUtils.Darkness);
        if (form == Form.Scene) UnfoldScene();
    }

    /// <summary>While it is shown, the language has changed or the player's progress was replaced. Texts that say something follow by themselves.</summary>
    protected virtual void Refresh() { }

    /// <summary>Runs once when it is hidden, whoever hides it; not when its scene ends.</summary>
    public void SetOnClosed(Action? call) => onClosed = call;

    /// <summary>For a window that hands the call on, to a reward that it shows.</summary>
    protected Action? TakeOnClosed()
    {
        var call = onClosed;
        onClosed = null;
        return call;
    }

    /// <summary>The window goes, the reward pop-up shows what was claimed, and what was to follow the window follows that.</summary>
    protected void LeaveWithPrize(Func<RewardBundle> claim)
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        LeaveWithItems(claim().ToItems(), coinsBefore);
    }

    /// <summary>The same for what the player has got already.</summary>
    protected void LeaveWithItems(IReadOnlyList<PrizeShowItem> items, int coinsBefore)
    {
        var then = TakeOnClosed();
        Active = false;
        MultiItemGetWindow.Open(items, coinsBefore, then);
    }

    /// <summary>The same for a prize that the player has seen: the window fades, and just the coins fly on, from there to where they are counted.</summary>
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

    /// <summary>A behaviour of its own, so that no window has to think of it in its hooks.</summary>
    sealed class Comings : Behaviour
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

    // ---- the back key

    /// <summary>What the back key does. Without it the key goes to the window beneath; an empty action swallows it.</summary>
    public Action? mAc_ESC;

    internal bool HearsBackKey => mAc_ESC != null || IsBlocked;

    /// <summary>Nothing while the window is blocked or on its way out.</summary>
    public void OnEscape()
    {
        if (!IsBlocked && !mUI.IsNumb) mAc_ESC?.Invoke();
    }

    /// <summary>While something moves that must not be disturbed: no taps, no back key. It ends with the showing.</summary>
    protected bool IsBlocked
    {
        get => blocker.TakesTaps;
        set => blocker.TakesTaps = value;                    // it always lies there: a second tap of the same step finds it, too
    }
}
