using System.Numerics;
using Cubegrove.Engine.Sounds;
namespace Cubegrove.Game.Tests.App;

public sealed class PanelHelperTests : IDisposable
{
    sealed class First : WindowBase { public First() { FixedOrder = 7; Fill(); } }
    sealed class Second : WindowBase { public Second() { FixedOrder = 7; Fill(); } }
    sealed class Usual : WindowBase { public Usual() => Fill(); public void Block() => IsBlocked = true; }
    sealed class Other : WindowBase { public Other() => Fill(); }
    sealed class Announcement : WindowBase { public Announcement() { Fill(); CloseOnAnyTap(); } }
    sealed class Question : WindowBase
    {
        public readonly TextButton Yes = Parts.Button(Paint.Green), No = Parts.Button(Paint.Red);
        public Question() => Fill(Yes, No);
    }

    readonly TestGame game = TestGame.Start();

    public PanelHelperTests() => game.Screen.Add(new PanelHelper());

    public void Dispose() => game.Dispose();

    void PressBackKey()
    {
        game.Screen.Keys.Down(Key.Escape);
        game.Screen.Keys.Up(Key.Escape);
        game.Step();
        game.Settle();
    }

    static bool IsOpen<T>() where T : WindowBase => PanelHelper.GetPanel<T>() is { Active: true };

    [Theory]
    [InlineData(23, true)]
    [InlineData(25, false)]
    public void The_back_key_is_ignored_shortly_after_a_window_opens(int stepsBefore, bool open)
    {
        PanelHelper.ShowPanel<Usual>();
        game.Step(stepsBefore - 1);

        PressBackKey();

        Assert.Equal(open, IsOpen<Usual>());
    }

    [Fact]
    public void The_back_key_closes_the_frontmost_window_and_of_two_with_the_same_order_the_older()
    {
        PanelHelper.ShowPanel<First>();
        PanelHelper.ShowPanel<Second>();
        PanelHelper.ShowPanel<Usual>();
        PanelHelper.ShowPanel<Other>(window => window.mAc_ESC = null);
        PanelHelper.ShowPanel<Usual>();                      // already open: keeps its place in the order
        game.Step(30);

        PressBackKey();
        Assert.Equal((false, true, true, true), (IsOpen<First>(), IsOpen<Second>(), IsOpen<Usual>(), IsOpen<Other>()));

        game.Step(30);
        PressBackKey();
        Assert.Equal((false, true, true), (IsOpen<Second>(), IsOpen<Usual>(), IsOpen<Other>()));
    }

    [Fact]
    public void The_back_key_closes_a_window_that_opened_while_the_player_was_writing_behind_it()
    {
        var chat = Parts.Input("Message", limit: 30);
        chat.StaysOpen = true;
        game.Screen.Add(chat);
        chat.TakeFocus();
        SimpleInfoTipWindow.ShowText("Only letters");        // not a window to work in: the player can go on writing
        Assert.True(chat.HasFocus);

        PanelHelper.ShowPanel<Usual>();
        game.Step(30);
        PressBackKey();

        Assert.False(IsOpen<Usual>());
    }

    [Fact]
    public void A_window_over_a_level_hides_the_tips_of_events()
    {
        PanelHelper.ShowPanel<AchievementTipWindow>();
        PanelHelper.ShowPanel<Usual>();

        Assert.True(PanelHelper.GetPanel<Usual>()!.Order > AchievementTipWindow.Instance!.Order);
    }

    void PressEnter()
    {
        game.Screen.Keys.Up(Key.Enter);
        game.Step();
    }

    [Fact]
    public void Enter_closes_a_window_that_a_tap_anywhere_closes_but_not_the_one_behind_it()
    {
        PanelHelper.ShowPanel<Announcement>();
        PanelHelper.ShowPanel<Usual>();
        game.Step(30);

        PressEnter();
        Assert.Equal((true, true), (IsOpen<Announcement>(), IsOpen<Usual>()));
        PanelHelper.HidePanel<Usual>();
        PressEnter();
        game.Settle();
        Assert.False(IsOpen<Announcement>());
    }

    [Fact]
    public void Enter_taps_the_main_button_of_the_top_window()
    {
        var answers = 0;
        PanelHelper.ShowPanel<Question>(window => window.Yes.Clicked += () => answers++);
        PanelHelper.ShowPanel<Usual>();
        game.Step(30);

        PressEnter();
        Assert.Equal(0, answers);
        PanelHelper.HidePanel<Usual>();
        PressEnter();
        Assert.Equal(1, answers);

        PanelHelper.GetPanel<Question>()!.Yes.Paint = Paint.Red;        // as before a hard level
        PressEnter();
        Assert.Equal(2, answers);
    }

    [Fact]
    public void The_window_opened_last_is_on_top()
    {
        PanelHelper.ShowPanel<Usual>();
        PanelHelper.ShowPanel<Other>();
        PanelHelper.HidePanel<Usual>();
        PanelHelper.ShowPanel<Usual>();
        game.Step();

        Assert.Same(PanelHelper.GetPanel<Usual>(), game.Screen.NodeAt(new(10, 10))!.Nearest<WindowBase>());
    }

    [Fact]
    public void A_window_is_created_once_and_set_up_at_each_opening()
    {
        var shown = new List<WindowBase>();
        PanelHelper.ShowPanel<Usual>(shown.Add);
        PanelHelper.ShowPanel<Usual>(shown.Add);
        PanelHelper.HidePanel<Usual>();
        PanelHelper.ShowPanel<Usual>(shown.Add);
        Assert.Single(shown.Distinct());

        PanelHelper.DestroyPanel<Usual>();
        PanelHelper.ShowPanel<Usual>(shown.Add);
        Assert.NotSame(shown[0], shown[3]);
    }

    [Fact]
    public void A_window_reopened_while_it_closes_stays_open()
    {
        var closed = 0;
        PanelHelper.ShowPanel<Usual>(window => window.SetOnClosed(() => closed++));
        PanelHelper.GetPanel<Usual>()!.Close();
        game.Step(3);

        PanelHelper.ShowPanel<Usual>();
        game.Step(60);

        Assert.True(IsOpen<Usual>());
        Assert.Equal(1, closed);
    }

    [Fact]
    public void OnClosed_is_called_once_when_a_window_is_hidden_but_not_when_the_scene_ends()
    {
        var closed = 0;
        void Show() => PanelHelper.ShowPanel<Usual>(window => window.SetOnClosed(() => closed++));
        Show();
        PanelHelper.HidePanel<Usual>();
        PanelHelper.ShowPanel<Usual>();
        PanelHelper.HidePanel<Usual>();
        Assert.Equal(1, closed);

        Show();
        PanelHelper.Instance!.Destroy();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void A_blocked_or_closing_window_ignores_input()
    {
        PanelHelper.ShowPanel<Usual>(window => window.Block());
        game.Step(30);
        PressBackKey();
        Assert.True(IsOpen<Usual>());

        PanelHelper.HidePanel<Usual>();
        PanelHelper.ShowPanel<Usual>();
        game.Step(30);
        var closeButton = PanelHelper.GetPanel<Usual>()!.Visible<Button>().Single();
        game.Tap(closeButton);
        game.Tap(closeButton);
        Assert.Equal(1, RunningGame.Get<Mixer>().NextNumber - 1);        // only the first tap made a sound
        game.Settle();
        Assert.False(IsOpen<Usual>());
    }

    /// <summary>The close buttons of both windows are in the same place.</summary>
    [Fact]
    public void A_double_click_on_close_does_not_close_the_next_window()
    {
        PanelHelper.ShowPanel<Usual>(window => window.SetOnClosed(() => PanelHelper.ShowPanel<Other>()));
        game.Step(30);
        var closeButton = PanelHelper.GetPanel<Usual>()!.Visible<Button>().Single().BoxIn(game.Screen).Centre;
        game.Tap(closeButton);
        while (!IsOpen<Other>()) game.Step();

        game.Tap(closeButton);
        game.Step(30);
        Assert.True(IsOpen<Other>());

        game.Tap(closeButton);
        game.Settle();
        Assert.False(IsOpen<Other>());
    }

    /// <summary>A fast and a slow double click.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(18)]
    public void A_double_click_on_close_does_not_reach_the_button_below(int stepsBetween)
    {
        var below = 0;
        AddButtonBelow(() => below++);
        PanelHelper.ShowPanel<Usual>(window => window.BuildAs(Form.Page));
        game.Step(30);
        var closeButton = PanelHelper.GetPanel<Usual>()!.Visible<Button>().Single().BoxIn(game.Screen).Centre;

        game.Tap(closeButton);
        game.Step(stepsBetween);
        game.Tap(closeButton);
        Assert.Equal(0, below);

        game.Step(30);
        game.Tap(closeButton);
        Assert.Equal(1, below);
    }

    /// <summary>A quick player moves on to the next button while the window is still closing.</summary>
    [Fact]
    public void A_click_elsewhere_counts_as_soon_as_a_window_has_closed()
    {
        var below = 0;
        AddButtonBelow(() => below++);
        PanelHelper.ShowPanel<Usual>();
        game.Step(30);
        game.Tap(PanelHelper.GetPanel<Usual>()!.Visible<Button>().Single());

        var next = new Vector2(360, 1000);
        game.Screen.Pointer.Move(next);
        game.StepUntil(static () => !IsOpen<Usual>());
        game.Tap(next);
        Assert.Equal(1, below);
    }

    void AddButtonBelow(Action clicked)
    {
        Button button = new("ui/close") { Floats = true, Wide = true, Tall = true };
        button.Clicked += clicked;
        game.Screen.Children[0].Add(button);
    }

    /// <summary>On a slow machine both clicks can arrive in one step.</summary>
    [Fact]
    public void A_double_click_in_one_step_does_not_reach_the_button_below_a_window_that_it_has_hidden()
    {
        var below = 0;
        AddButtonBelow(() => below++);
        PanelHelper.ShowPanel<Usual>();
        game.Step(30);
        var window = PanelHelper.GetPanel<Usual>()!;
        var button = window.Visible<Button>().Single();
        button.Clicked += () => window.Active = false;

        for (var clicks = 0; clicks < 2; clicks++)
        {
            game.Screen.Pointer.Down(button.OnStage);
            game.Screen.Pointer.Up(button.OnStage);
        }
        game.Step(2);
        Assert.Equal((false, 0), (window.Shown, below));
    }

    [Fact]
    public void Opening_a_window_between_two_scenes_calls_onMissing()
    {
        PanelHelper.Instance!.Destroy();
        game.Step();
        var wasCalled = false;
        PanelHelper.ShowPanel<Usual>(onMissing: () => wasCalled = true);
        Assert.True(wasCalled);
    }
}
