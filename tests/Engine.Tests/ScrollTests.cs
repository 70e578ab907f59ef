namespace Cubegrove.Engine.Tests;

public sealed class ScrollTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly Scroll list = new() { Wide = true, Tall = true };

    public ScrollTests()
    {
        game.Screen.Add(list.Add(new Node { Width = 100, Height = 20_000 }));
        game.Step();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Drags the list upwards by 30 units per step and releases it.</summary>
    void Flick(int stepsInFrame = 1, int stepsOfRest = 0)
    {
        var pointer = game.Screen.Pointer;
        pointer.Down(new(300, 1200));
        for (var moved = 0; moved < 360; moved += 30 * stepsInFrame)
        {
            pointer.Move(pointer.Position - new System.Numerics.Vector2(0, 30 * stepsInFrame));
            game.Step(stepsInFrame);
        }
        game.Step(stepsOfRest);
        pointer.Up(pointer.Position);
        game.Step();
    }

    float ScrollDistance(int steps)
    {
        var before = list.Offset;
        game.Step(steps);
        return list.Offset - before;
    }

    /// <summary>On slow screens, pointer movements arrive in groups. A finger often rests shortly before it is lifted.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    [InlineData(3, 1)]
    public void A_released_list_scrolls_on(int stepsInFrame, int stepsOfRest)
    {
        Flick(stepsInFrame, stepsOfRest);
        Assert.InRange(ScrollDistance(steps: 120), 250, 500);
    }

    [Fact]
    public void A_list_does_not_scroll_on_if_the_pointer_has_stopped_before()
    {
        Flick(stepsOfRest: 8);
        Assert.Equal(0, ScrollDistance(steps: 120));
    }

    [Fact]
    public void The_tap_that_stops_a_scrolling_list_does_not_click_a_button()
    {
        var clicks = 0;
        var button = new Button("ui/blank") { Width = 100, Height = 20_000 };
        button.Clicked += () => clicks++;
        list.Add(button);
        Flick();
        game.Step(10);

        game.Tap(new System.Numerics.Vector2(50, 600));
        Assert.Equal((0, 0), (clicks, ScrollDistance(steps: 10)));
        game.Tap(new System.Numerics.Vector2(50, 600));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_button_cannot_be_clicked_where_it_is_scrolled_out_of_the_list()
    {
        var clicks = 0;
        var (shortList, button) = (new Scroll { Wide = true, Height = 300 }, new Button("ui/blank") { Width = 100, Height = 20_000 });
        button.Clicked += () => clicks++;
        game.Screen.Add(shortList.Add(button));
        game.Step();

        var view = shortList.BoxIn(game.Screen);
        foreach (var below in (float[])[-150, 20]) game.Tap(new System.Numerics.Vector2(view.Centre.X, view.Bottom + below));
        Assert.Equal(1, clicks);
    }
}
