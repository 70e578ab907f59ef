using Cubegrove.Engine.Pictures;
using Cubegrove.Engine.Saving;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Engine;

/// <summary>
/// A game that runs, with all its state. No state lies in static fields: two games can run side by side in one process,
/// and a test starts from nothing. What a game needs from outside is given to it here.
/// </summary>
public sealed partial class RunningGame : IDisposable
{
    [ThreadStatic] static RunningGame? current;

    Assets? assets;
    readonly Dictionary<Type, object> services = [];
    readonly Dictionary<Type, Component> latest = [];
    readonly HashSet<string> told = [];

    /// <summary>The game whose code runs on this thread.</summary>
    public static RunningGame Current => current ?? throw new InvalidOperationException("No game runs on this thread. Enter one first.");

    public Screen Screen { get; }
    public Scenes Scenes { get; }
    public Store Store { get; }
    /// <summary>Pictures, letters and texts, read when the first of them is needed.</summary>
    public Assets Assets => assets ??= ReadAssets();
    /// <summary>What travels with the program.</summary>
    public string AssetFolder { get; }

    /// <summary>What the device says; any thread may post, the next step takes it.</summary>
    public Inbox Messages { get; } = new();
    /// <summary>What comes back from the network. Code after an "await" goes on here, too.</summary>
    public Inbox Answers { get; } = new();

    internal TaskList Tasks { get; } = new();
    internal TweenList Tweens { get; } = new();
    internal ComponentList Components { get; } = new();

    internal Dice GameDice { get; }
    internal Dice LooksDice { get; }
    internal TimeProvider WallClock { get; }

    /// <summary>Takes what failed: a hook, a task, a callback. The rest of the step goes on.</summary>
    public Action<string, Exception> Report { get; set; }

    /// <summary>Takes each line of the log.</summary>
    public Action<LogKind, string> Logged { get; set; } = static (kind, text) => (kind == LogKind.Error ? Console.Error : Console.Out).WriteLine(text);

    /// <summary>Turns a list of quads into pixels. Only a program that draws can; without one, pictures of the game stay empty.</summary>
    public Func<DrawList, int, int, Pixels> Develop { get; set; } = static (_, width, height) => new(width, height);

    /// <summary>A developer's switch: the game says more about what it does, and its editor works on files.</summary>
    public bool IsInsideEditor { get; set; }

    public RunningGame(ulong seed, TimeProvider wallClock, Store store, string assetFolder)
    {
        (WallClock, Store, AssetFolder) = (wallClock, store, assetFolder);
        (GameDice, LooksDice) = (new(seed), new(~seed));
        Report = TellOnce;
        using var entry = Enter();
        Screen = new();
        Scenes = new(Screen);
        Screen.Refresh();
    }

    /// <summary>What fails in every frame would fill the log.</summary>
    void TellOnce(string what, Exception error)
    {
        var text = $"{what} failed: {error}";
        if (told.Add(text)) Logged(LogKind.Error, text);
    }

    /// <summary>The program asks for them first, and they may have something to tell.</summary>
    Assets ReadAssets()
    {
        using var entry = Enter();
        return new(AssetFolder);
    }

    /// <summary>Another game that starts from nothing, but shares what this one has read from its files.</summary>
    public RunningGame Beside(ulong seed = 0) => new(seed, WallClock, new(), AssetFolder) { assets = Assets };

    /// <summary>Makes this the current game up to the end of the using block; then the one before is current again.</summary>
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

    /// <summary>The one T of the current game, made when it is first asked for: what a manager gives as its Instance.</summary>
    public static T Get<T>() where T : class, new()
    {
        var services = Current.services;
        if (!services.TryGetValue(typeof(T), out var service)) services[typeof(T)] = service = new T();
        return (T)service;
    }

    /// <summary>Gives the game something of the world outside: the device, the servers. A test gives another one.</summary>
    public void Provide<T>(T service) where T : class => services[typeof(T)] = service;

    /// <summary>What was provided as a T.</summary>
    public static T Provided<T>() where T : class => ProvidedOrNone<T>() ?? throw new InvalidOperationException($"The game was given no {typeof(T).Name}.");

    /// <summary>For what a game can do without.</summary>
    public static T? ProvidedOrNone<T>() where T : class => (T?)Current.services.GetValueOrDefault(typeof(T));

    /// <summary>The T that was created last, also while it is hidden; none once it is destroyed. What a window or controller gives as its Instance.</summary>
    public static T? Find<T>() where T : Component =>
        Current.latest.GetValueOrDefault(typeof(T)) is T { Destroyed: false } found ? found : null;

    internal void Remember(Component component) => latest[component.GetType()] = component;

    public void Dispose()
    {
        using var entry = Enter();
        Screen.Destroy();
        Components.Leave();
        Save();
        Store.Dispose();
    }
}
