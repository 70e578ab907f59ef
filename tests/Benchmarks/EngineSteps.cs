using Cubegrove.Engine;
using Cubegrove.Engine.Motion;
using Cubegrove.Engine.Saving;
using Cubegrove.Engine.Tasks;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Benchmarks;

/// <summary>Speed of the engine alone: steps, and saving within a step.</summary>
static class EngineSteps
{
    public static void Measure(Table table)
    {
        table.Head("A step of the engine, without drawing");
        Steps(table, "an empty screen", static _ => { }, mostMicroseconds: 1);
        Steps(table, "1,000 nodes", static screen => AddMany(screen, static () => new Node()));
        Steps(table, "1,000 nodes with an update, 200 tweens, 100 tasks", MakeBusy, mostMicroseconds: 200);

        table.Head("The store, with 3,000 keys");
        var folder = Directory.CreateTempSubdirectory("cubegrove-");
        var file = Path.Combine(folder.FullName, "saved.db");
        using (var game = NewGame(Store.Open(file, _ => { })))
            for (var i = 0; i < 3000; i++) game.Store.Set(Key(i), i);
        table.Add("open and close", 100, () => Store.Open(file, _ => { }).Dispose());
        foreach (var keys in (int[])[1, 20])
        {
            using var game = NewGame(Store.Open(file, _ => { }));
            var value = 0;
            table.Add($"a step that saves {keys}", 1000, () =>
            {
                value++;
                for (var i = 0; i < keys; i++) game.Store.Set(Key(i * 100), value);
                game.Step();
            });
        }
        folder.Delete(recursive: true);
    }

    static string Key(int i) => $"zvq_KeySomething_{i}";

    static RunningGame NewGame(Store store) => new(1, new SteadyClock(new(2023, 9, 10)), store, "");

    static void Steps(Table table, string what, Action<Screen> fill, double mostMicroseconds = double.NaN)
    {
        using var game = NewGame(new());
        using var entry = game.Enter();
        fill(game.Screen);
        table.Add(what, 20_000, () => game.Step(), mostMicroseconds, mostBytes: 0);
    }

    static void AddMany(Node parent, Func<Node> make)
    {
        for (var i = 0; i < 1000; i++) parent.Add(make());
    }

    static void MakeBusy(Screen screen)
    {
        AddMany(screen, static () => new Mover());
        foreach (var node in screen.Children[..200]) node.ScaleTo(2, .5f).Swing();
        foreach (var node in screen.Children[..100]) node.Run(Blink());
    }

    static IEnumerator<Wait> Blink()
    {
        while (true) yield return Wait.Frame;
    }

    sealed class Mover : Node
    {
        protected override void OnUpdate() => Position.X += Clock.Passed;
    }
}
