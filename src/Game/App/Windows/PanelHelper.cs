using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>
/// Opens and finds the windows of a scene. There is one window of each class: when it closes, it is only hidden, and it is used again the
/// next time. Each scene has its own PanelHelper. There is none between two scenes, and no window can be opened then.
/// </summary>
public sealed class PanelHelper : Node
{
    const double BackKeyPause = .4;

    double backKeyAt = double.MinValue;

    public PanelHelper() => (Floats, Wide, Tall) = (true, true, true);

    public static PanelHelper? Instance => RunningGame.Find<PanelHelper>();

    /// <summary>
    /// Shows a window in front of the open ones, and then calls <paramref name="onShown"/> to set it up. Between two scenes it can't be
    /// shown, and <paramref name="onMissing"/> is called instead.
    /// </summary>
    public static void ShowPanel<T>(Action<T>? onShown = null, Action? onMissing = null) where T : WindowBase, new() =>
        ShowPanel(new Template(typeof(T).Name, static () => new T()), window => onShown?.Invoke((T)window), onMissing);

    /// <summary>Shows a window by the name of its class, for tables and base classes.</summary>
    public static void ShowPanel(string name, Action<WindowBase>? onShown = null, Action? onMissing = null) =>
        ShowPanel(UIRefManager.Find(name), window => onShown?.Invoke(window), onMissing);

    public static void ShowPanel(Template template, Action<WindowBase> onShown, Action? onMissing = null)
    {
        if (Instance is { } panels)
        {
            onShown(panels.Show(template));
            return;
        }
        Log.Info($"{template.Name} can't be shown.");
        onMissing?.Invoke();
    }

    /// <summary>Returns a window of this scene, even if it is hidden now; null if it has not been opened yet.</summary>
    public static T? GetPanel<T>() where T : WindowBase => Instance?.Find(typeof(T).Name) as T;

    /// <inheritdoc cref="GetPanel{T}"/>
    public static WindowBase? GetPanel(string name) => Instance?.Find(name) as WindowBase;

    /// <summary>Returns all open windows of this type.</summary>
    public static IEnumerable<T> Open<T>() where T : WindowBase =>
        Instance?.Children.ToArray().OfType<T>().Where(static window => window.Shown) ?? [];

    public static void HidePanel<T>() where T : WindowBase => GetPanel<T>()?.Active = false;
    public static void HidePanel(string name) => GetPanel(name)?.Active = false;

    /// <summary>All windows that were opened over the scene. Those with a fixed order are part of it, like the home screen.</summary>
    static IEnumerable<WindowBase> OverScene => Open<WindowBase>().Where(static window => window.FixedOrder == null);

    public static void HideAll()
    {
        foreach (var window in OverScene) window.Active = false;
    }

    /// <summary>Raised when the last window over the scene has closed, before the function of <see cref="WindowBase.SetOnClosed"/>.</summary>
    public event Action? AllClosed;

    internal static void OnClosed()
    {
        if (!OverScene.Any()) Instance?.AllClosed?.Invoke();
    }

    /// <summary>Destroys a window, so that it is created anew the next time.</summary>
    public static void DestroyPanel<T>() where T : WindowBase => GetPanel<T>()?.Destroy();

    WindowBase Show(Template template)
    {
        backKeyAt = Clock.Time;
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_ShowUI", template.Name);
        var window = Find(template.Name) as WindowBase;
        window?.EndClosing();
        var isNew = window == null;
        window ??= (WindowBase)template.Make();
        var isCovered = window.Order < HighestOrder;
        if (isNew || !window.Active || isCovered)
        {
            window.Order = window.FixedOrder ?? HighestOrder + 1;
            // otherwise a text field behind the window would still receive the keys
            if (window.UsesBackKey) RunningGame.Current.Screen.Keys.Focus = null;
        }
        if (isNew) Add(window); else window.Active = true;
        return window;
    }

    int HighestOrder
    {
        get
        {
            var highest = WindowBase.HighestSceneOrder;
            foreach (var child in Children)
                if (child is WindowBase { Active: true, FixedOrder: null, Order: { } order }) highest = Math.Max(highest, order);
            return highest;
        }
    }

    // ---- keys

    protected override void OnUpdate()
    {
        if (RunningGame.Current.Screen.Keys.WasReleased(Key.Enter)) TapMainButton();
        if (!RunningGame.Current.Screen.Keys.WasReleased(Key.Escape)) return;
        if (Clock.Time < backKeyAt + BackKeyPause || LoadingWindow.mIsLoading) return;
        backKeyAt = Clock.Time;
        FindTop()?.OnEscape();
    }

    /// <summary>True if this window is the one that handles the back key now.</summary>
    public static bool IsOnTop(WindowBase window) => Instance?.FindTop() == window;

    /// <summary>Finds the frontmost window that handles the back key; of those with the same order, the first one created.</summary>
    WindowBase? FindTop()
    {
        WindowBase? top = null;
        foreach (var child in Children)
            if (child is WindowBase { Active: true, UsesBackKey: true } window && (top == null || window.Order > top.Order)) top = window;
        return top;
    }

    /// <summary>
    /// Taps the main button of the front window, or closes the window if a tap anywhere would do so. Does nothing if there are several main
    /// buttons, since Enter would be ambiguous.
    /// </summary>
    void TapMainButton()
    {
        if (FindTop() is { ClosesOnAnyTap: true } window)
        {
            window.OnEscape();
            return;
        }
        var screen = RunningGame.Current.Screen;
        bool CanBeTapped(TextButton button) => screen.NodeAt(button.OnStage)?.Nearest<Button>() == button;
        var reached = All<TextButton>().Where(button => button.IsMain && CanBeTapped(button));
        if (reached.ToArray() is [ITappable main]) main.OnClick(new());
    }
}
