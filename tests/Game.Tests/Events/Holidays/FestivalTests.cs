using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Tests.Events;

/// <summary>How the game dresses up.</summary>
public sealed class FestivalTests
{
    [Theory]
    [InlineData("2023-03-03 00:00:00", "app/logo")]
    [InlineData("2023-03-03 00:00:01", "blossom/logo")]
    [InlineData("2023-03-19 23:59:59", "app/logo")]
    [InlineData("2023-04-15 12:00", "easter/logo")]
    [InlineData("2023-12-24 18:00", "app/logo")]
    public void The_calendar_says_which_festival_it_is(string now, string expected)
    {
        using var game = TestGame.Start(now: now);
        Assert.Equal(expected, Festivals.Instance.Dress("app/logo"));
    }

    [Fact]
    public void A_skin_is_worn_until_it_is_shown_on_another_day()
    {
        using var game = TestGame.Start(now: "2023-03-10 12:00");
        var name = new Picture("app/logo");
        name.Attach(new FestivalSkin());
        game.Screen.Add(name);
        Assert.Equal("blossom/logo", name.Image);

        game.Sleep(TimeSpan.FromDays(10));
        game.Step(60);
        Assert.Equal("blossom/logo", name.Image);
        (name.Active, name.Active) = (false, true);
        Assert.Equal("app/logo", name.Image);
    }

    [Fact]
    public void At_christmas_it_snows_on_the_home_screen_and_all_of_it_is_dressed_up()
    {
        using var game = new MapGame(level: 20);
        string[] Worn() => [.. game.Screen.Visible<Picture>().Where(static picture => picture.Alpha > 0).Select(static picture => picture.Image).Where(static image => image.StartsWith("christmas/") || image.StartsWith("new-year/")).Order()];
        bool Snows() => game.Screen.Visible<ChristmasSnowWidget>().Single().Visible<Effect>().Any();
        game.ShowHome();
        Assert.Equal((false, 0), (Snows(), Worn().Length));

        Festivals.Instance.Call(Festival.NewYear);
        Festivals.Instance.Call(Festival.Christmas);
        Assert.True(Snows());
        game.Screen.Clear();
        game.ShowHome();
        Assert.Equal(["christmas/garland", "christmas/play"], Worn());
        Assert.Equal("snow", MapRegion.Of(0).Name);

        Festivals.Instance.Call(Festival.Christmas, isOn: false);
        Assert.False(Snows());
    }

    [Fact]
    public void On_the_anniversary_confetti_falls()
    {
        using var game = new MapGame(level: 20);
        game.ShowHome();
        var air = game.Screen.Visible<AnniversaryEffect>().Single();
        Assert.Empty(air.Visible<Effect>());
        Festivals.Instance.Call(Festival.Anniversary);
        Assert.NotEmpty(air.Visible<Effect>());
    }

    [Fact]
    public void Snow_comes_and_goes_with_its_season()
    {
        using var game = new MapGame(level: 20, now: "2021-01-03 23:59:50");
        game.ShowHome();
        var snow = game.Screen.Visible<ChristmasSnowWidget>().Single();
        Assert.NotEmpty(snow.Visible<Effect>());
        game.Game.Step(60 * 20);
        Assert.Empty(snow.Visible<Effect>());
    }
}
