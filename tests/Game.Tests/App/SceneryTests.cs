namespace Cubegrove.Game.Tests.App;

public sealed class SceneryTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Beside_the_stage_the_background_of_the_window_continues_with_the_same_darkness()
    {
        game.Screen.Resize(1280, 800);
        game.Screen.Scenery = new Scenery();
        game.Screen.Add(new PanelHelper());
        PanelHelper.ShowPanel<PrivacyWindow>();
        game.Step(60);
        Assert.True(Dark > .5f);

        PanelHelper.ShowPanel<SkyRaceWindow>();
        game.Step(60);
        var sky = game.Screen.Scenery.Visible<Picture>().First(static picture => picture.Image == "sky-race/sky-wide");
        Assert.Equal(game.Screen.Box.Height / 2, sky.Position.Y + sky.Height / 2, 1f);          // aligned to the top, as on the stage
        Assert.Equal(0, Dark);                               // the darkness below the background is not drawn over it

        PanelHelper.ShowPanel<ExitConfirmWindow>();
        game.Step(60);
        Assert.True(Dark > .5f);
    }

    float Dark => game.Screen.Scenery!.Visible<Picture>().Single(static picture => picture.Tint == Darkness.Ink).Alpha;
}
