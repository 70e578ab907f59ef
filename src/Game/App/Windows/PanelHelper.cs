using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>
/// The windows of a scene: one of each name, hidden when it closes and shown again the next time. It stands in the scene and goes with it;
/// between two scenes no window can be shown.
/// </summary>
public sealed class PanelHelper : Node
{
    const double BackKeyPause = .4;

    double backKeyAt = double.MinValue;

    public PanelHelper() => (Floats, Wide, Tall) = (true, true, true);

    public static PanelHelper? Instance => RunningGame.Find<PanelHelper>();

    /// <summary>
    /// Shows a window over those that are open, and hands it to its opener, who sets it up at every showing. Between two scenes it can't be shown:
    /// then onMissing goes on in its place.
    /// </summary>
    public static void ShowPanel<T>(Action<T>? onShown = null, Action? onMissing = null) where T : WindowBase, new() =>
        ShowPanel(new Template(typeof(T).Name, static () => new T()), window => onShown?.Invoke((T)window), onMissing);

    /// <summary>For tables and bases, which only know its name.</summary>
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

    /// <summary>The window, if it was ever shown in this scene; also while it is hidden.</summary>
    public static T? GetPanel<T>() where T : WindowBase => Instance?.Find(typeof(T).Name) as T;

    /// <inheritdoc cref="GetPanel{T}"/>
    public static WindowBase? GetPanel(string name) => Instance?.Find(name) as WindowBase;

    /// <summary>All of that kind that are open.</summary>
    public static IEnumerable<T> Open<T>() where T : WindowBase => Instance?.Children.ToArray().OfType<T>().Where(static window => window.Shown) ?? [];

    public static void HidePanel<T>() where T : WindowBase => GetPanel<T>()?.Active = false;
    public static void HidePanel(string name) => GetPanel(name)?.Active = false;

    /// <summary>The next showing makes it anew.</summary>
    public static void DestroyPanel<T>() where T : WindowBase => GetPanel<T>()?.Destroy();

    WindowBase Show(Template template)
    {
        backKeyAt = Clock.Time;
        ServiceSdkManager.Instance.SetCrashKey("CrashKey_ShowUI", template.Name);
        var window = Find(template.Name) as WindowBase;
        window?.EndClosing();
        var isNew = window == null;
        window ??= (WindowBase)template.Make();
        if (isNew || !window.Active || window.Order < HighestOrder) window.Order = window.FixedOrder ?? HighestOrder + 1;      // also of one that others have covered
        if (isNew) Add(window); else window.Active = true;
        return window;
    }

    int HighestOrder
    {
        get
        {
            var highest = 0;
            foreach (var child in Children)
                if (child is WindowBase { Active: true, FixedOrder: null, Order: { } order }) highest = Math.Max(highest, order);
            return highest;
        }
    }

    // ---- keys

    protected override void OnUpdate()
    {
        if (RunningGame.Current.Screen.Keys.WasReleased(Key.Enter)) TapMainButton();
        if (!RunningGame.Current.Screen.Keys.WasReleased(Key.Escape) || Clock.Time < backKeyAt + BackKeyPause || LoadingWindow.mIsLoading) return;
        backKeyAt = Clock.Time;
        FindTop()?.OnEscape();
    }

    /// <summary>Nothing is open over it that the back key would reach first.</summary>
    public static bool IsOnTop(WindowBase window) => Instance?.FindTop() == window;

    /// <summary>Of windows with the same order the one that was shown first.</summary>
    WindowBase? FindTop()
    {
        WindowBase? top = null;
        foreach (var child in Children)
            if (child is WindowBase { Active: true, HearsBackKey: true } window && (top == null || window.Order > top.Order)) top = window;
        return top;
    }

    /// <summary>The main button, if a finger could reach just one. Those that take coins or time want a finger.</summary>
    void TapMainButton()
    {
        var screen = RunningGame.Current.Screen;
        var reached = All<TextButton>().Where(button => button.IsMain && screen.NodeAt(button.OnStage)?.Nearest<Button>() == button);
        if (reached.ToArray() is [ITappable main]) main.OnClick(new());
    }
}
