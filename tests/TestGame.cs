using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
namespace Cubegrove.Tests;

/// <summary>
/// A game without a window, for tests. The test fails with an exception in <see cref="Step"/> if the code of the game has thrown one, or if
/// a text is missing.
/// </summary>
public sealed partial class TestGame : IDisposable
{
    public static readonly string AssetFolder = Path.Combine(AppContext.BaseDirectory, "assets");

    readonly SteadyClock clock;
    readonly RunningGame game;
    readonly RunningGame.Entry entry;
    readonly List<Exception> failures = [];
    readonly string? ownFolder;
    /// <summary>More conditions for <see cref="Settle"/>: each returns true while something is moving.</summary>
    readonly List<Func<bool>> busy = [];

    TestGame(ulong seed, DateTime now, Store store, DataFolder? files)
    {
        game = new(seed, clock = new(now), store, AssetFolder);
        game.Report = (what, error) => failures.Add(new InvalidOperationException($"{what} failed.", error));
        game.Logged = (_, text) =>
        {
            Lines.Add(text);
            // the text is missing, and the player would see its key
            if (text.StartsWith("找不到文字")) failures.Add(new InvalidOperationException(text));
        };
        entry = game.Enter();
        if (files == null) files = new(ownFolder = Path.Combine(Path.GetTempPath(), $"cubegrove-{Guid.NewGuid():N}"));
        game.Provide(files);
        AddDevice(files);
    }

    /// <summary>Adds the simulated device. Tests of the engine have none.</summary>
    partial void AddDevice(DataFolder files);

    public static TestGame Start(ulong seed = 1, string now = "2023-09-10 12:00", Store? store = null, DataFolder? files = null) =>
        new(seed, DateTime.Parse(now, CultureInfo.InvariantCulture), store ?? new(), files);

    public RunningGame Running => game;
    /// <summary>Lines written to the log.</summary>
    public List<string> Lines { get; } = [];
    public Screen Screen => game.Screen;

    /// <summary>Advances the game by this number of steps. 60 steps are one second.</summary>
    public void Step(int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            if (game.IsCovered())
                throw new InvalidOperationException("The device shows an advert or a dialogue. The game waits until the test closes it.");
            game.Step();
            game.OnFrameDrawn();
        }
        if (failures.Count > 0) throw new AggregateException(TakeFailures());
    }

    /// <summary>Changes the time of the clock, as if the player had closed the game for a while.</summary>
    public void MoveClock(TimeSpan time) => clock.Move(time);

    public void SetClock(DateTime now) => clock.Move(now - Clock.Now);
    public void SetClock(string now) => SetClock(DateTime.Parse(now, CultureInfo.InvariantCulture));

    /// <summary>Sets the time zone.</summary>
    /// <param name="hours">Difference to UTC.</param>
    public void SetTimeZone(int hours) => clock.Zone = TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null);

    /// <summary>Advances the game until nothing moves any more, or until the device shows an advert or a dialogue over it.</summary>
    public void Settle()
    {
        Step();
        StepUntil(() => !game.IsMoving && !busy.Exists(static busy => busy()) || game.IsCovered());
    }

    /// <summary>Advances the game until the condition is true. Fails after this number of seconds in the game.</summary>
    public void StepUntil(Func<bool> condition, int seconds = 60, [CallerArgumentExpression(nameof(condition))] string text = "")
    {
        for (var steps = 0; !condition(); steps++)
        {
            if (steps == seconds * 60) throw new TimeoutException($"Still false after {seconds} seconds: {text}");
            Step();
        }
    }

    /// <summary>Taps a part. Most buttons ignore a second tap within 24 steps, because it belongs to a double click.</summary>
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
    /// Returns the number of bytes that a call allocates. Calls up to 50 times and returns the lowest number, because some calls allocate
    /// more: the first ones, before the runtime has optimised the code, and those during a garbage collection for another test.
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

    /// <summary>Returns and clears the exceptions that the code of the game has thrown, for tests that expect some.</summary>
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
