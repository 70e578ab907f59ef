using Cubegrove.Engine.Pictures;
using Cubegrove.Engine.Saving;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine;

/// <summary>
/// A running game with all its state. There are no global variables: several games can run side by side in one process, and
/// each test starts with a fresh one. Everything from outside the game is passed in here.
/// </summary>
public sealed partial class RunningGame : IDisposable
{
    [ThreadStatic] static RunningGame? current;

    Lazy<Assets> assets;
    readonly Dictionary<Type, object> services = [];
    readonly Dictionary<Type, Component> latest = [];
    readonly HashSet<string> loggedErrors = [];

    /// <summary>The game that runs on this thread.</summary>
    public static RunningGame Current => current ?? throw new InvalidOperationException("No game runs on this thread. Enter one first.");

    public Screen Screen { get; }
    public Scenes Scenes { get; }
    public Store Store { get; }
    /// <summary>Pictures, fonts, texts and the other content files, read on first use.</summary>
    public Assets Assets => assets.Value;
    /// <summary>Folder of the content files.</summary>
    public string AssetFolder { get; }

    /// <summary>Callbacks for events of the device. Any thread can post; they run in the next step.</summary>
    public Inbox Messages { get; } = new();
    /// <summary>Callbacks for answers from the network. Code after an "await" also continues here.</summary>
    public Inbox Answers { get; } = new();

    internal TaskList Tasks { get; } = new();
    internal TweenList Tweens { get; } = new();
    internal ComponentList Components { get; } = new();

    internal Dice GameDice { get; }
    internal Dice LooksDice { get; }
    internal TimeProvider WallClock { get; }

    /// <summary>
    /// Called with a description and the exception when a hook, task or callback fails. The rest of the step continues.
    /// </summary>
    public Action<string, Exception> Report { get; set; }

    /// <summary>Called for each line of the log.</summary>
    public Action<LogKind, string> Logged { get; set; } =
        static (kind, text) => (kind == LogKind.Error ? Console.Error : Console.Out).WriteLine(text);

    /// <summary>
    /// Renders a draw list to an image of this width and height. Set by programs with a graphics card; in all others the
    /// images are empty.
    /// </summary>
    public Func<DrawList, int, int, Pixels> Render { get; set; } = static (_, width, height) => new(width, height);

    /// <summary>
    /// Called when the program's window is about to close. Returns false to keep it open, for example until a question is answered.
    /// </summary>
    public Func<bool> MayClose { get; set; } = static () => true;

    /// <summary>True for developers: the game writes more to the log, and the level editor can change files.</summary>
    public bool IsInsideEditor { get; set; }

    public RunningGame(ulong seed, TimeProvider wallClock, Store store, string assetFolder)
    {
        (WallClock, Store, AssetFolder) = (wallClock, store, assetFolder);
        assets = new(ReadAssets);
        (GameDice, LooksDice) = (new(seed), new(~seed));
        Report = LogOnce;
        using var entry = Enter();
        Screen = new();
        Scenes = new(Screen);
        Screen.Refresh();
    }

    /// <summary>Logs each error only once, since one that occurs in every frame would fill the log.</summary>
    void LogOnce(string what, Exception error)
    {
        var text = $"{what} failed: {error}";
        if (loggedErrors.Add(text)) Logged(LogKind.Error, text);
    }

    /// <summary>
    /// Reads the content files. Makes this the current game meanwhile, since the program can ask for the files at any time,
    /// and errors go to the log of the current game.
    /// </summary>
    Assets ReadAssets()
    {
        using var entry = Enter();
        return new(AssetFolder);
    }

    /// <summary>Creates another game that starts anew, but shares the content files with this one.</summary>
    public RunningGame CreateSibling(ulong seed = 0) => new(seed, WallClock, new(), AssetFolder) { assets = assets };

    /// <summary>Makes this the current game until the result is disposed; then the previous one is current again.</summary>
    public Entry Enter() => new(this);

    public readonly struct Entry : IDisposable
    {
        readonly RunningGame? before = current;
        readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;

        internal Entry(RunningGame game)
        {
            current = game;
            SynchronizationContext.SetSynchronizationContext(game.Answers);
        }

        public void Dispose()
        {
            current = before;
            SynchronizationContext.SetSynchronizationContext(contextBefore);
        }
    }

    /// <summary>
    /// Returns the current game's only instance of a service and creates it on first use. Used for the Instance properties
    /// of managers.
    /// </summary>
    public static T Get<T>() where T : class, new()
    {
        var services = Current.services;
        if (!services.TryGetValue(typeof(T), out var service)) services[typeof(T)] = service = new T();
        return (T)service;
    }

    /// <summary>Registers a service from outside the game, such as the device or the servers. Tests register their own.</summary>
    public void Provide<T>(T service) where T : class => services[typeof(T)] = service;

    /// <summary>Returns a service that was registered with Provide; throws if there is none.</summary>
    public static T Provided<T>() where T : class =>
        ProvidedOrNone<T>() ?? throw new InvalidOperationException($"The game was given no {typeof(T).Name}.");

    /// <summary>Returns a service that was registered with Provide, or null.</summary>
    public static T? ProvidedOrNone<T>() where T : class => (T?)Current.services.GetValueOrDefault(typeof(T));

    /// <summary>
    /// Returns the latest component of exactly this type, even if it is hidden; null once it is destroyed. Used for the
    /// Instance properties of windows and controllers.
    /// </summary>
    public static T? Find<T>() where T : Component =>
        Current.latest.GetValueOrDefault(typeof(T)) is T { Destroyed: false } found ? found : null;

    internal void SetLatest(Component component) => latest[component.GetType()] = component;

    /// <summary>Forgets a destroyed component. Otherwise it would keep its whole scene in memory.</summary>
    internal void Forget(Component component)
    {
        if (latest.GetValueOrDefault(component.GetType()) == component) latest.Remove(component.GetType());
    }

    public void Dispose()
    {
        using var entry = Enter();
        Screen.Destroy();
        Components.RemoveDestroyed();
        Save();
        Store.Dispose();
    }
}
