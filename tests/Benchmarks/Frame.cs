using Cubegrove.Desktop;
using Cubegrove.Game.App.Look;
using Cubegrove.Tests;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
namespace Cubegrove.Benchmarks;

/// <summary>Time that the main thread needs for a frame. The graphics driver draws nothing, so that only the game is measured.</summary>
static class Frame
{
    public static void Measure(Table table)
    {
        var child = ChildProcess.Start(ChildProcess.Frame, ("GALLIUM_NOOP", "1"));
        while (child.StandardOutput.ReadLine() is { } line) Console.WriteLine(line);
        table.AddExitCode(ChildProcess.End(child));
    }

    public static int Run()
    {
        using var window = new FrameGame();
        window.RunOneFrame();
        return window.Table.ExceedsLimit ? 1 : 0;
    }

    sealed class FrameGame : Microsoft.Xna.Framework.Game
    {
        public readonly Table Table = new();

        public FrameGame() => _ = new GraphicsDeviceManager(this) { GraphicsProfile = GraphicsProfile.HiDef };

        protected override void Draw(GameTime time)
        {
            using var test = TestGame.Start();
            var game = test.Running;
            using var painter = new QuadPainter(GraphicsDevice, game.Assets);
            var list = new DrawList(game.Assets.Letters);
            game.Screen.Add(new MovingPictures());
            Gallery.Windows["PartsSheet"](game.Screen);

            Table.Head("A frame: 500 pictures and 60 texts under an open window");
            Table.Add("the step", 1000, () => game.Step());
            Table.Add("creating the list of quads", 1000, () => game.Screen.FillDrawList(list));
            Table.Add("sending the quads to the driver", 1000, () => painter.Draw(list));
            Table.Add("the whole frame", 1000, () =>
            {
                game.Step();
                game.Screen.FillDrawList(list);
                GraphicsDevice.Clear(Color.Black);
                painter.Draw(list);
                game.OnFrameDrawn();
            }, mostMicroseconds: 1000, mostBytes: 0);
            Level.Measure(Table, GraphicsDevice);
        }
    }

    /// <summary>Many moving pictures, and some texts.</summary>
    sealed class MovingPictures : Node
    {
        const int Pictures = 500, Texts = 60;

        readonly Sprite[] pictures = [.. Enumerable.Range(0, Pictures).Select(static i =>
            new Sprite(i % 2 == 0 ? "board/cube-red" : "board/box-1") { Position = new(i % 20 * 36 - 342, i / 20 * 50 - 600) })];

        public MovingPictures()
        {
            (Wide, Tall) = (true, true);
            Add(
                new Space(pixelSize: 1 / 3f).Add(pictures),
                Parts.Grid(4, [.. Enumerable.Range(0, Texts).Select(i => Parts.Text().Show($"Player {i}"))]));
        }

        protected override void OnUpdate()
        {
            var by = MathF.Sin((float)Clock.Time) * .1f;
            foreach (var picture in pictures) picture.Position.Y += by;
        }
    }
}
