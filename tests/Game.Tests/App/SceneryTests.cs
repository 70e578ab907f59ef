namespace Cubegrove.Game.Tests.App;

public sealed class SceneryTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Beside_a_wide_stage_the_country_of_a_window_goes_on_and_is_as_dark_as_that_on_the_stage()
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
        Assert.Equal(game.Screen.Box.Height / 2, sky.Position.Y + sky.Height / 2, 1f);          // as on the stage, its top is in sight
        Assert.Equal(0, Dark);                               // what lies under the country doesn't darken it

        PanelHelper.ShowPanel<ExitConfirmWindow>();
        game.Step(60);
        Assert.True(Dark > .5f);
    }

    float Dark => game.Screen.Scenery!.Visible<Picture>().Single(static picture => picture.Tint == Darkness.Ink).Alpha;
}
