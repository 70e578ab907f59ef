using Cubegrove.Game.App;
using Cubegrove.Game.Map;
using Cubegrove.Tests;
namespace Cubegrove.Benchmarks;

/// <summary>The map as the player scrolls it, without a window: all that the main thread does but for sending quads.</summary>
static class Map
{
    /// <summary>As fast as a strong flick.</summary>
    const float Fast = 120;

    public static void Measure(Table table)
    {
        using var game = TestGame.Start();
        GameStart.Reach(1);
        var map = new LevelMap();
        game.Screen.Add(map);
        game.Step();
        var (scroll, list) = (map.All<Scroll>().First(), new DrawList(game.Running.Assets.Letters));

        table.Head("The map");
        table.Add("a frame at rest", 2000, Frame, mostMicroseconds: 500, mostBytes: 0);
        table.Add("a frame of the whole journey, at full speed", (int)(scroll.Furthest / Fast), () =>
        {
            scroll.Offset = (scroll.Offset + Fast) % scroll.Furthest;
            Frame();
        }, mostMicroseconds: 1000);

        void Frame()
        {
            game.Running.Step();
            game.Screen.Show(list);
        }
    }
}
