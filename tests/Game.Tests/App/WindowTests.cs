namespace Cubegrove.Game.Tests.App;

public sealed class WindowTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Windows_can_be_rows_of_a_list()
    {
        var list = Parts.Column();
        game.Screen.Add(Parts.Scroll(list));
        foreach (var name in (string[])["LevelPreviewWindow", "FreeBoosterBeforeWindow"]) Gallery.Windows[name](list).BuildAs(Form.Card);
        game.Step();
        var taps = 0;
        var button = list.Visible<TextButton>().Last();
        button.Clicked += () => taps++;

        game.Tap(button);

        Assert.Empty(game.Screen.Overflowing());
        Assert.Equal(1, taps);
    }

    [Fact]
    public void A_page_that_opens_again_covers_the_game_behind_it()
    {
        var page = Gallery.Windows["DeveloperDebuggingWindow"](game.Screen);
        game.Step(60);
        page.Close();
        game.Step(60);
        page.Active = true;
        game.Step(60);
        Assert.Equal((1f, 1f), (page.Children[0].Alpha, page.Children[1].Alpha));
    }

    sealed class Line : Element
    {
        public readonly Text Number = Parts.Text();
        public Line() => Fill(Parts.Plate(Paint.Cream, Parts.Portrait(), Number));
    }

    [Fact]
    public void A_long_list_reuses_a_few_rows()
    {
        var list = Parts.List<Line>();
        list.onInitializeItem = static (line, index) => line.Number.Show(index + 1);
        list.RefreshList(1000);
        game.Screen.Add(list);
        game.Step();

        game.Drag(new(360, 900), new(360, 300));

        Assert.InRange(list.Children.Length, 5, 20);
        Assert.Contains(list.Visible<Text>(), text => text.Value == "15");
        Assert.DoesNotContain(list.Visible<Text>(), text => text.Value == "1");
    }

    [Fact]
    public void A_tooltip_closes_at_the_next_tap_or_with_its_window()
    {
        var window = Gallery.Windows["LevelPreviewWindow-events"](game.Screen);
        game.Step(30);
        var explained = window.Visible<LevelPreviewDoubleWidget>().Single();

        for (var click = 0; click < 2; click++) game.Tap(explained);             // a double click counts as one click
        Assert.Single(window.Visible<Bubble>());
        game.Tap(game.Screen);
        Assert.Empty(window.Visible<Bubble>());

        game.Tap(explained);
        (window.Active, window.Active) = (false, true);
        Assert.Empty(window.Visible<Bubble>());
    }

    [Fact]
    public void Steps_and_drawing_of_an_idle_window_allocate_nothing()
    {
        Gallery.Windows["PartsSheet"](game.Screen);
        game.Settle();
        var list = new DrawList(game.Running.Assets.Letters);
        void Watch()
        {
            for (var frames = 0; frames < 300; frames++)     // long enough for everything that moves every few seconds
            {
                game.Step();
                game.Screen.FillDrawList(list);
            }
        }
        Watch();

        Assert.Equal(0, TestGame.Allocated(Watch));
    }
}
