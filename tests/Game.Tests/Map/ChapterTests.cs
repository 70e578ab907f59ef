namespace Cubegrove.Game.Tests.Map;

public sealed class ChapterTests : IDisposable
{
    readonly MapGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>The page with what can be seen of its list.</summary>
    MainGroup_Chapter Open(int level)
    {
        game.Reach(level);
        var page = new MainGroup_Chapter();
        game.Screen.Add(page);
        page.Open();
        game.Game.Step(2);
        return page;
    }

    static string[] Levels(Node page, bool locked) =>
        [.. page.Visible<MainGroup_ChapterLvElement>().SelectMany(Looking.Visible<Button>).Where(button => button.Image == LevelPoint.Locked == locked).Select(static button => button.Visible<Text>().Single().Value)];

    [Theory]
    [InlineData(0, 1, 19)]
    [InlineData(200, 1, 19)]
    [InlineData(219, 20, 0)]
    [InlineData(3675, 15, 0)]                                // the last chapter is shorter
    public void The_present_chapter_is_open_and_in_view(int level, int unlocked, int locked)
    {
        var page = Open(level);
        Assert.Equal((unlocked, locked), (Levels(page, locked: false).Length, Levels(page, locked: true).Length));
        Assert.Contains($"{Math.Min(level, 3660) / 20 * 20 + 1}", Levels(page, locked: false));
    }

    [Fact]
    public void A_tap_closes_the_open_chapter_and_the_list_stays_where_it_is()
    {
        var page = Open(200);
        var place = ((Scroll)page.Scrolled!).Offset;
        var open = page.Visible<Picture>().Single(static picture => picture.Image == "ui/plate-green");

        game.Game.Tap(open);
        game.Game.Step(2);

        Assert.Empty(page.Visible<MainGroup_ChapterLvElement>());
        Assert.Equal(place, ((Scroll)page.Scrolled).Offset);
    }
}
