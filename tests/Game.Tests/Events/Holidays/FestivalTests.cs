using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Tests.Events;

/// <summary>Decorations of the game on holidays.</summary>
public sealed class FestivalTests
{
    [Theory]
    [InlineData("2023-03-03 00:00:00", "app/logo")]
    [InlineData("2023-03-03 00:00:01", "blossom/logo")]
    [InlineData("2023-03-19 23:59:59", "app/logo")]
    [InlineData("2023-04-15 12:00", "easter/logo")]
    [InlineData("2023-12-24 18:00", "app/logo")]
    public void The_date_selects_the_decoration(string now, string expected)
    {
        using var game = TestGame.Start(now: now);
        Assert.Equal(expected, Festivals.Instance.VersionOf("app/logo"));
    }

    [Fact]
    public void A_decoration_changes_only_when_the_picture_is_shown_again()
    {
        using var game = TestGame.Start(now: "2023-03-10 12:00");
        var logo = new Picture("app/logo");
        logo.Attach(new FestivalSkin());
        game.Screen.Add(logo);
        Assert.Equal("blossom/logo", logo.Image);

        game.MoveClock(TimeSpan.FromDays(10));
        game.Step(60);
        Assert.Equal("blossom/logo", logo.Image);
        (logo.Active, logo.Active) = (false, true);
        Assert.Equal("app/logo", logo.Image);
    }

    [Fact]
    public void At_Christmas_the_home_screen_is_decorated_and_snow_falls()
    {
        using var game = new MapGame(level: 20);
        string[] Decorations() =>
        [
            .. game.Screen.Visible<Picture>()
                .Where(static picture => picture.Alpha > 0)
                .Select(static picture => picture.Image)
                .Where(static image => image.StartsWith("christmas/") || image.StartsWith("new-year/"))
                .Order(),
        ];
        bool IsSnowing() => game.Screen.Visible<ChristmasSnowWidget>().Single().Visible<Effect>().Any();
        game.ShowHome();
        Assert.Equal((false, 0), (IsSnowing(), Decorations().Length));

        Festivals.Instance.Switch(Festival.NewYear, isOn: true);
        Festivals.Instance.Switch(Festival.Christmas, isOn: true);
        Assert.True(IsSnowing());
        game.Screen.Clear();
        game.ShowHome();
        Assert.Equal(["christmas/garland", "christmas/play"], Decorations());
        Assert.Equal("snow", MapRegion.Of(0).Name);

        Festivals.Instance.Switch(Festival.Christmas, isOn: false);
        Assert.False(IsSnowing());
    }

    [Fact]
    public void During_the_anniversary_confetti_falls_on_the_home_screen()
    {
        using var game = new MapGame(level: 20);
        game.ShowHome();
        var air = game.Screen.Visible<AnniversaryEffect>().Single();
        Assert.Empty(air.Visible<Effect>());
        Festivals.Instance.Switch(Festival.Anniversary, isOn: true);
        Assert.NotEmpty(air.Visible<Effect>());
    }

    [Fact]
    public void Snow_stops_when_the_season_ends()
    {
        using var game = new MapGame(level: 20, now: "2021-01-03 23:59:50");
        game.ShowHome();
        var snow = game.Screen.Visible<ChristmasSnowWidget>().Single();
        Assert.NotEmpty(snow.Visible<Effect>());
        game.Game.Step(60 * 20);
        Assert.Empty(snow.Visible<Effect>());
    }
}
