namespace Cubegrove.Game.App;

/// <summary>
/// Calls all registered objects once in each step, in the order of their priorities. An object that is added is called from the next
/// step on. One that is removed is not called any more, not even in the current step.
/// </summary>
public sealed class UpdateManager : Node
{
    const int Bands = 5;

    readonly List<IUpdatable>[] active = [.. Enumerable.Range(0, Bands).Select(_ => new List<IUpdatable>())];
    readonly List<(IUpdatable Updatable, int Band)> arriving = [];
    readonly List<IUpdatable> leaving = [];

    /// <summary>The instance of the running game, which exists across all scenes.</summary>
    public static UpdateManager Instance
    {
        get
        {
            if (RunningGame.Find<UpdateManager>() == null) RunningGame.Current.Screen.Add(new UpdateManager());
            return RunningGame.Find<UpdateManager>()!;
        }
    }

    /// <param name="priority">Priority from 0 (called first) to 4 (called last).</param>
    public void Add(IUpdatable updatable, int priority) => arriving.Add((updatable, Math.Clamp(priority, 0, Bands - 1)));
    public void Remove(IUpdatable updatable) => leaving.Add(updatable);

    protected override void OnUpdate()
    {
        foreach (var band in active)
            foreach (var updatable in band)
                if (!leaving.Contains(updatable)) Update(updatable);
        foreach (var updatable in leaving)
            foreach (var band in active) band.Remove(updatable);
        leaving.Clear();
        foreach (var (updatable, band) in arriving)
            if (!active[band].Contains(updatable)) active[band].Add(updatable);
        arriving.Clear();
    }

    static void Update(IUpdatable updatable)
    {
        try { updatable.OnUpdate(); }
        catch (Exception error) { Log.Error($"UpdateManager.Update failed\n{error.Message}\n{error.StackTrace}"); }
    }
}
