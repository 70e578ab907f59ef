using Cubegrove.Game.App.Look;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Tests;

public sealed class WindowTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Windows_can_be_rows_of_a_list()
    {
        var list = Parts.Column();
        game.Screen.Add(Parts.Scroll(list));
        foreach (var name in (string[])["LevelPreviewWindow", "SignInWindow"]) Gallery.Windows[name](list).Dress(Form.Card);
        game.Step();
        var taps = 0;
        var claim = list.Visible<TextButton>().Last();
        claim.Clicked += () => taps++;

        game.Tap(claim);

        Assert.Empty(game.Screen.Overflowing());
        Assert.Equal(1, taps);
    }

    [Fact]
    public void A_list_of_a_thousand_has_few_rows_and_fills_them_again()
    {
        var list = Gallery.Windows["RankingWindow"](game.Screen).Visible<UIWarpContent<RankElement>>().Single();
        game.Step();

        game.Drag(new(360, 900), new(360, 300));

        Assert.InRange(list.Children.Length, 5, 15);
        Assert.Contains(list.Visible<Text>(), text => text.Value == "15");
        Assert.DoesNotContain(list.Visible<Text>(), text => text.Value == "1");
    }

    [Fact]
    public void A_chest_shows_its_prizes_until_the_next_tap()
    {
        var window = Gallery.Windows["RankingWindow"](game.Screen);
        game.Step();

        game.Tap(window.Visible<Picture>().First(picture => picture.Image == "ui/chest-silver"));
        Assert.Contains(window.Visible<Text>(), text => text.Value == "Prizes for place 2");

        game.Tap(game.Screen);
        Assert.Empty(window.Visible<Bubble>());
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        Gallery.Windows["ShopWindow"](game.Screen);
        game.Settle();
        var list = new DrawList(game.Running.Assets.Letters);
        void Watch()
        {
            for (var frames = 0; frames < 100; frames++)
            {
                game.Step();
                game.Screen.Show(list);
            }
        }
        Watch();

        Assert.Equal(0, TestGame.Allocated(Watch));
    }
}
