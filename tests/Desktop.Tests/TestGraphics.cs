using System.Collections.Concurrent;
using Cubegrove.Desktop.Tests;
using Microsoft.Xna.Framework.Graphics;
[assembly: AssemblyFixture(typeof(TestGraphics))]
namespace Cubegrove.Desktop.Tests;

/// <summary>
/// Graphics device for all tests, with or without a screen.
/// The window library allows only one per process, on one thread.
/// </summary>
public sealed class TestGraphics : IDisposable
{
    readonly BlockingCollection<Action<GraphicsDevice>> jobs = [];
    readonly Thread thread;

    public TestGraphics()
    {
        thread = new(Work);
        thread.Start();
    }

    void Work()
    {
        if (OperatingSystem.IsMacOS()) return;
        DesktopGame.DrawWithoutScreen();
        using var window = new Microsoft.Xna.Framework.Game();
        using var graphics = new Microsoft.Xna.Framework.GraphicsDeviceManager(window) { GraphicsProfile = GraphicsProfile.HiDef };
        window.RunOneFrame();
        foreach (var job in jobs.GetConsumingEnumerable()) job(window.GraphicsDevice);
    }

    /// <summary>Lets a game take pictures of itself until the returned object is disposed.</summary>
    public IDisposable AddPainter(RunningGame game)
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "A Mac opens windows only on the main thread, which belongs to the test library.");
        var painter = Do(device => new QuadPainter(device, game.Assets));
        game.Render = (list, width, height) => Do(_ => painter.Render(list, width, height));
        return new DisposeAction(() => Do(_ => { painter.Dispose(); return 0; }));
    }

    T Do<T>(Func<GraphicsDevice, T> job)
    {
        var done = new TaskCompletionSource<T>();
        jobs.Add(device =>
        {
            try { done.SetResult(job(device)); }
            catch (Exception error) { done.SetException(error); }
        });
        return done.Task.GetAwaiter().GetResult();
    }

    sealed class DisposeAction(Action dispose) : IDisposable
    {
        public void Dispose() => dispose();
    }

    public void Dispose()
    {
        jobs.CompleteAdding();
        thread.Join();
    }
}
