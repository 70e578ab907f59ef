using System.Globalization;
using System.Numerics;
namespace Cubegrove.Tests;

/// <summary>
/// A game without a window, played by a test. It is the current game until the test ends.
/// Hooks, tasks and callbacks that failed let the next step fail, and so the test; a text that is missing does, too.
/// </summary>
public sealed partial class TestGame : IDisposable
{
    public static readonly string AssetFolder = Path.Combine(AppContext.BaseDirectory, "assets");

    readonly SteadyClock clock;
    readonly RunningGame game;
    readonly RunningGame.Entry entry;
    readonly List<Exception> failures = [];
    readonly string? ownFolder;
    /// <summary>What else has to end before the game is at rest.</summary>
    readonly List<Func<bool>> busy = [];

    TestGame(ulong seed, DateTime now, Store store, DataFolder? files)
    {
        game = new(seed, clock = new(now), store, AssetFolder);
        game.Report = (what, error) => failures.Add(new InvalidOperationException($"{what} failed.", error));
        game.Logged = (_, text) =>
        {
            Lines.Add(text);
            if (text.StartsWith("找不到文字")) failures.Add(new InvalidOperationException(text));       // the player would read its key
        };
        entry = game.Enter();
        if (files == null) files = new(ownFolder = Path.Combine(Path.GetTempPath(), $"cubegrove-{Guid.NewGuid():N}"));
        game.Provide(files);
        AddDevice(files);
    }

    /// <summary>The phone around the game; the engine's own tests have none.</summary>
    partial void AddDevice(DataFolder files);

    public static TestGame Start(ulong seed = 1, string now = "2023-09-10 12:00", Store? store = null, DataFolder? files = null) =>
        new(seed, DateTime.Parse(now, CultureInfo.InvariantCulture), store ?? new(), files);

    public RunningGame Running => game;
    /// <summary>What the game has written into its log.</summary>
    public List<string> Lines { get; } = [];
    public Screen Screen => game.Screen;

    public void Step(int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            if (game.IsCovered()) throw new InvalidOperationException("The device covers the game, which stands still until somebody answers.");
            game.Step();
            game.Drawn();
        }
        if (failures.Count > 0) throw new AggregateException(TakeFailures());
    }

    /// <summary>So much later, without a step in between.</summary>
    public void Sleep(TimeSpan time) => clock.Move(time);

    /// <summary>To a place whose clocks are so many hours ahead.</summary>
    public void Travel(int hours) => clock.Zone = TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null);

    /// <summary>Steps until nothing is on its way any more, or the device covers the game.</summary>
    public void Settle()
    {
        const int most = 60 * 60;
        for (var steps = 0; steps == 0 || (game.IsMoving || busy.Exists(static busy => busy())) && !game.IsCovered(); steps++)
        {
            if (steps == most) throw new TimeoutException("The game does not come to rest within a minute.");
            Step();
        }
    }

    public void Tap(Node part)
    {
        Screen.Layout();
        Tap(part.BoxIn(Screen).Centre);
    }

    public void Tap(Vector2 point)
    {
        Screen.Pointer.Down(point);
        Screen.Pointer.Up(point);
        Step();
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Screen.Pointer.Down(from);
        for (var i = 1; i <= 10; i++)
        {
            Screen.Pointer.Move(Vector2.Lerp(from, to, i / 10f));
            Step();
        }
        Screen.Pointer.Up(to);
        Step();
    }

    /// <summary>
    /// The bytes that a call leaves to the garbage collector. A collection that another test brings about can add to one count, and on a
    /// busy machine code that the runtime has not optimised yet to several, but neither to all.
    /// </summary>
    public static long Allocated(Action call)
    {
        var least = long.MaxValue;
        for (var tries = 0; tries < 50 && least > 0; tries++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            call();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    /// <summary>For a test that expects them.</summary>
    public Exception[] TakeFailures()
    {
        Exception[] taken = [.. failures];
        failures.Clear();
        return taken;
    }

    public void Dispose()
    {
        entry.Dispose();
        game.Dispose();
        if (Directory.Exists(ownFolder)) Directory.Delete(ownFolder, recursive: true);
    }
}
