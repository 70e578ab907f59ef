using Cubegrove.Engine.Pictures;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
namespace Cubegrove.Benchmarks;

/// <summary>A minimal program that shows the same pictures as the first frame of the game, for comparison.</summary>
sealed class BareGame : Microsoft.Xna.Framework.Game
{
    static readonly string[] Files = ["app-logo", "actor", "scene-meadow"];

    readonly List<Texture2D> pages = [];
    SpriteBatch batch = null!;

    public BareGame() => _ = new GraphicsDeviceManager(this)
    {
        GraphicsProfile = GraphicsProfile.HiDef,
        PreferredBackBufferWidth = 540,
        PreferredBackBufferHeight = 960,
    };

    protected override void LoadContent()
    {
        batch = new(GraphicsDevice);
        foreach (var file in Files)
        {
            var path = Path.Combine(AppContext.BaseDirectory, "assets", "art", file + ".atlas");
            var pixels = AtlasFile.Read(path, out var width, out var height);
            var page = new Texture2D(GraphicsDevice, width, height);
            page.SetData(pixels);
            pages.Add(page);
        }
    }

    protected override void Draw(GameTime time)
    {
        GraphicsDevice.Clear(Color.Black);
        batch.Begin();
        foreach (var page in pages) batch.Draw(page, Vector2.Zero, Color.White);
        batch.End();
    }
}
