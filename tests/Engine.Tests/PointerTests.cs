using System.Numerics;
namespace Cubegrove.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly List<string> log = [];

    public void Dispose() => game.Dispose();

    class Listener(List<string> log) : Behaviour, ITappable
    {
        public void OnDown(Finger finger) => log.Add($"{Node.Name} down");
        public void OnUp(Finger finger) => log.Add($"{Node.Name} up");
        public void OnClick(Finger finger) => log.Add($"{Node.Name} click");
    }

    sealed class DragListener(List<string> log) : Listener(log), IDraggable
    {
        readonly List<string> log = log;
        public void OnDragBegin(Finger finger) => log.Add($"{Node.Name} begin");
        public void OnDrag(Finger finger) => log.Add($"{Node.Name} drag {finger.Moved.X}");
        public void OnDragEnd(Finger finger) => log.Add($"{Node.Name} end");
    }

    Node Area(string name, Listener? listener, params ReadOnlySpan<Node> children)
    {
        var area = new Picture("ui/blank") { Name = name, Wide = true, Tall = true, BlocksTaps = true };
        if (listener != null) area.Attach(listener);
        area.Add(children);
        return area;
    }

    void Drag(params ReadOnlySpan<float> positions)
    {
        game.Screen.Pointer.Down(new(positions[0], 600));
        foreach (var x in positions[1..]) game.Screen.Pointer.Move(new(x, 600));
        game.Screen.Pointer.Up(new(positions[^1], 600));
        game.Step();
    }

    [Fact]
    public void A_tap_is_sent_to_the_nearest_listener_only()
    {
        game.Screen.Add(Area("page", new Listener(log), Area("button", new Listener(log), Area("icon", null))));
        game.Step();

        game.Tap(new Vector2(300, 600));

        Assert.Equal(["button down", "button up", "button click"], log);
    }

    [Fact]
    public void The_node_with_the_highest_order_receives_the_tap()
    {
        game.Screen.Add(Area("window", new Listener(log)), Area("map", new Listener(log)));
        game.Screen.Children[0].Order = 5;
        game.Step();

        game.Tap(new Vector2(300, 600));

        Assert.Equal("window click", log[^1]);
    }

    [Fact]
    public void A_click_beside_the_stage_does_not_reach_a_button_that_has_moved_there()
    {
        game.Screen.Resize(1920, 1080);
        var button = Area("button", new Listener(log));
        game.Screen.Add(button);
        button.Position.X = 1000;
        game.Step();

        game.Tap(button);

        Assert.Empty(log);
    }

    [Fact]
    public void A_button_that_is_hidden_while_it_is_pressed_has_its_full_size_when_it_returns()
    {
        var button = new Button("ui/close");
        button.Clicked += () => log.Add("click");
        game.Screen.Add(button);
        game.Step();

        game.Screen.Pointer.Down(button.OnStage);
        game.Step();
        button.Active = false;
        game.Screen.Pointer.Up(button.OnStage);
        game.Step();
        button.Active = true;

        Assert.Equal(Vector2.One, button.Scale);
        Assert.Empty(log);
    }

    [Fact]
    public void A_drag_begins_after_a_short_distance_and_ends_after_the_click()
    {
        game.Screen.Add(Area("knob", new DragListener(log)));
        game.Step();

        Drag(100, 105, 120, 130, 125);

        Assert.Equal(["knob down", "knob begin", "knob drag 10", "knob drag -5", "knob up", "knob click", "knob end"], log);
    }

    [Fact]
    public void Dragging_a_list_does_not_click_its_buttons()
    {
        game.Screen.Add(Area("list", new DragListener(log), Area("row", new Listener(log))));
        game.Step();

        Drag(100, 120);

        Assert.Equal(["row down", "row up", "list begin", "list end"], log);
    }

    [Theory]
    [InlineData(12, 0, false, 1)]
    [InlineData(12, 0, true, 2)]
    [InlineData(12, 40, false, 2)]                           // at another place
    [InlineData(27, 0, false, 2)]
    public void A_double_click_counts_as_one_click_unless_the_button_counts_every_click(int steps, int distance, bool everyClick, int expected)
    {
        var button = new Button("ui/blank") { Width = 720, Height = 1280, CountsEveryClick = everyClick };
        button.Clicked += () => log.Add("click");
        game.Screen.Add(button);
        game.Step();

        game.Tap(new Vector2(300, 600));
        game.Step(steps - 1);
        game.Tap(new Vector2(300 + distance, 600));

        Assert.Equal(expected, log.Count);
    }

    /// <summary>Behind all nodes is the board, which has none of its own for taps.</summary>
    [Fact]
    public void A_double_click_that_closes_a_window_does_not_reach_the_board_but_quick_taps_there_count()
    {
        var button = new Button("ui/blank") { Width = 720, Height = 1280 };
        button.Clicked += () => button.Active = false;
        game.Screen.Add(button);
        game.Step();
        bool TapReachesBoard()
        {
            game.Tap(new Vector2(300, 600));
            return game.Screen.Pointer is { WasReleased: true, IsOverUi: false };
        }

        Assert.Equal([false, false], [TapReachesBoard(), TapReachesBoard()]);
        game.Step(30);
        Assert.Equal([true, true], [TapReachesBoard(), TapReachesBoard()]);
    }

    [Fact]
    public void A_second_finger_does_not_start_another_tap()
    {
        game.Screen.Add(Area("button", new Listener(log)));
        game.Step();
        var pointer = game.Screen.Pointer;

        pointer.Down(new(100, 600), finger: 0);
        pointer.Down(new(200, 600), finger: 1);
        pointer.Up(new(200, 600), finger: 1);
        pointer.Up(new(100, 600), finger: 0);
        game.Step(2);

        // the second finger is reported only when it is released
        Assert.Equal(["button down", "button up", "button up", "button click"], log);
    }

    /// <summary>Otherwise the second tap could close the window that waits for the end of the advert, and the reward would be lost.</summary>
    [Fact]
    public void A_tap_that_opens_an_advert_is_the_last_one_of_two_in_the_same_step()
    {
        var isCovered = false;
        game.Running.IsCovered = () => isCovered;
        Button advert = new("ui/blank") { Width = 720, Height = 600 };
        advert.Clicked += () => isCovered = true;
        game.Screen.Add(Area("other", new Listener(log)), advert);
        game.Step();

        void Tap(int finger, Vector2 point)
        {
            game.Screen.Pointer.Down(point, finger);
            game.Screen.Pointer.Up(point, finger);
        }
        Tap(0, advert.OnStage);
        Tap(1, new(300, 10));
        game.Running.CatchUp(3 * RunningGame.StepLength);

        Assert.True(isCovered);
        Assert.Empty(log);
    }

    [Fact]
    public void A_failure_during_a_turn_of_the_wheel_is_reported_and_does_not_end_the_step()
    {
        var list = new Scroll { Wide = true, Tall = true };
        list.Moved += () => throw new InvalidOperationException("Oh");
        game.Screen.Add(list);
        game.Step();

        game.Screen.Pointer.Wheel(new(300, 600), 120);
        game.Running.Step();

        Assert.NotEmpty(game.TakeFailures());
    }
}
