using Cubegrove.Game.App;
using Cubegrove.Game.Map;
using Cubegrove.Tests;
namespace Cubegrove.Benchmarks;

/// <summary>Frame times of the scrolling map without a window, including everything except the graphics device.</summary>
static class Map
{
    /// <summary>Scroll distance per frame, as after a strong swipe.</summary>
    const float Fast = 120;

    public static void Measure(Table table)
    {
        using var game = TestGame.Start();
        GameStart.SetUpPlayer(1);
        var map = new LevelMap();
        game.Screen.Add(map);
        game.Step();
        var (scroll, list) = (map.All<Scroll>().First(), new DrawList(game.Running.Assets.Letters));

        table.Head("The map");
        // all rounds together take less than a minute of game time, since the time played is saved every minute, which allocates
        table.Add("a frame at rest", 500, Frame, mostMicroseconds: 500, mostBytes: 0);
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
