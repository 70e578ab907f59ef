using Cubegrove.Game.App;
using Cubegrove.Game.Map;
using Cubegrove.Tests;
namespace Cubegrove.Benchmarks;

/// <summary>Frame times of the map without a window. The work of the graphics driver is not included.</summary>
static class Map
{
    /// <summary>Scroll distance per frame after a strong swipe.</summary>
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
        // saving the played time once a minute allocates memory, so all rounds together take less than a minute of game time
        table.Add("a frame at rest", 500, Frame, mostMicroseconds: 500, mostBytes: 0);
        table.Add("a frame while the whole map scrolls by", (int)(scroll.MaxOffset / Fast), () =>
        {
            scroll.Offset = (scroll.Offset + Fast) % scroll.MaxOffset;
            Frame();
        }, mostMicroseconds: 1000);

        void Frame()
        {
            game.Running.Step();
            game.Screen.FillDrawList(list);
        }
    }
}
