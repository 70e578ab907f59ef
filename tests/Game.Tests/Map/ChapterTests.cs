namespace Cubegrove.Game.Tests.Map;

public sealed class ChapterTests : IDisposable
{
    /// <summary>Number of levels in the last chapter, which can be shorter than the others.</summary>
    const int LastLevels = (ProgressManager.LevelCount - 1) % 20 + 1;

    readonly MapGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Opens the chapter page for a player at this level.</summary>
    MainGroup_Chapter Open(int level)
    {
        game.Reach(level);
        var page = new MainGroup_Chapter();
        game.Screen.Add(page);
        page.Open();
        game.Screen.Layout();                                // the player sees the page at the end of the step in which it opens
        return page;
    }

    static string[] Levels(Node page, bool locked) =>
        [
            .. page.Visible<MainGroup_ChapterLvElement>()
                .SelectMany(TestHelpers.Visible<Button>)
                .Where(button => button.Image == LevelPoint.Locked == locked)
                .Select(static button => button.Visible<Text>().Single().Value),
        ];

    [Theory]
    [InlineData(0, 1, 19)]
    [InlineData(200, 1, 19)]
    [InlineData(219, 20, 0)]
    [InlineData(ProgressManager.LevelCount, LastLevels, 0)]
    public void The_current_chapter_is_expanded_and_visible(int level, int unlocked, int locked)
    {
        var page = Open(level);
        Assert.Equal((unlocked, locked), (Levels(page, locked: false).Length, Levels(page, locked: true).Length));
        Assert.Contains($"{Math.Min(level, ProgressManager.LevelCount - 1) / 20 * 20 + 1}", Levels(page, locked: false));
    }

    [Fact]
    public void Levels_won_on_another_device_are_unlocked_while_the_page_is_open()
    {
        var page = Open(200);
        GameInterfaceManager.RefreshLevel(new() { CurLevel = 205 });
        game.Game.Step();
        Assert.Equal(6, Levels(page, locked: false).Length);
    }

    [Fact]
    public void The_last_chapter_shows_only_levels_and_stars_that_exist()
    {
        var texts = Open(ProgressManager.LevelCount).Visible<Text>().Select(static text => text.Value).ToArray();
        Assert.Contains($"{3 * LastLevels}/{3 * LastLevels}", texts);
        Assert.Contains($"Levels {ProgressManager.LevelCount - LastLevels + 1}–{ProgressManager.LevelCount}", texts);
    }

    [Fact]
    public void Tapping_the_open_chapter_collapses_it_without_scrolling_the_list()
    {
        var page = Open(200);
        var place = ((Scroll)page.Scrolled!).Offset;
        var open = page.Visible<Picture>().Single(static picture => picture.Image == "ui/plate-green");

        for (var click = 0; click < 2; click++) game.Game.Tap(open);             // a double click counts as one click
        game.Game.Step(2);

        Assert.Empty(page.Visible<MainGroup_ChapterLvElement>());
        Assert.Equal(place, ((Scroll)page.Scrolled).Offset);
    }
}
