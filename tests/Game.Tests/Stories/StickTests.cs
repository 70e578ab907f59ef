using System.Numerics;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Stories;

/// <summary>Sticks and the characters that they block, without the rest of a story.</summary>
public sealed class StickTests : StoryTestBase
{
    sealed class TestStory : Story
    {
        public TestStory(params Node[] things) => Add(things);

        public bool? Result;

        public override string Background => "stories/cliffs";
        public override (Vector2, Vector2) CameraPositions => default;
        protected override bool? Outcome => Result;
        protected override IEnumerable<StoryActor> Heroes => All<StoryActor>();
    }

    void Show(params Node[] things) => Begin(-1, new TestStory(things));

    static SlidingStick Sliding(StickKind kind, bool disappears = false) =>
        new(kind, default, new(0, 2), "stories/pin", 1) { DisappearsAtDest = disappears };

    // ---- sticks with a ring

    [Fact]
    public void A_swipe_pulls_a_stick_out_and_blocks_the_others_meanwhile()
    {
        StickControl pulled = new(default, 2), other = new(new(2, 0), 2);
        Show(pulled, other);
        Swipe(pulled, 0, 6);
        game.Step(2 * Second);
        Assert.Equal(default, pulled.Position);

        Swipe(pulled, 0, 50);
        game.Step(Second / 2);
        Assert.Equal(15 / 1.2f / 2, pulled.Position.Y, .3f);
        Assert.True(Story.IsInputBlocked);
        Swipe(other, 0, 50);
        game.Step(Second * 6 / 10);
        Assert.False(pulled.Destroyed);
        game.Step(Second / 5);
        Assert.Equal((true, false, new(2, 0)), (pulled.Destroyed, Story.IsInputBlocked, other.Position));
    }

    /// <summary>The stick hangs down from its ring. A swipe moves its free end.</summary>
    [Theory]
    [InlineData(90, 50, 0, 90)]
    [InlineData(90, -50, 0, 0)]
    [InlineData(90, 50, 40, 0)]                              // along the stick instead of across
    [InlineData(90, 0, 0, 90)]
    [InlineData(-90, -50, 0, -90)]
    [InlineData(-90, 0, 0, 0)]
    public void A_swipe_turns_a_hanging_stick_and_a_second_one_turns_it_back(float byRotate, int x, int y, float turned)
    {
        var stick = new StickControl(default, 2, turn: 0, byRotate);
        Show(stick);
        Swipe(stick, x, y, at: -1);
        game.Step(2 * Second);
        Assert.Equal(turned, stick.Turn, .01f);
        if (turned == 0) return;
        Swipe(stick, 0, 50, at: -1);                         // the free end is at the side now
        game.Step(2 * Second);
        Assert.Equal(turned, stick.Turn, .01f);
        Swipe(stick, 0, -50, at: -1);
        game.Step(2 * Second);
        Assert.Equal(0, stick.Turn, .01f);
    }

    // ---- sticks without a ring

    public static TheoryData<string, int, int, bool> Swipes => new()
    {
        { nameof(StickKind.StickMove), 0, 0, true },
        { nameof(StickKind.StickMove), 49, 50, true },
        { nameof(StickKind.StickMove), 51, 50, false },
        { nameof(StickKind.StickLifting), 90, 10, true },
        { nameof(StickKind.StickLifting), 90, -1, false },
    };

    [Theory]
    [MemberData(nameof(Swipes))]
    public void A_sliding_stick_moves_if_the_swipe_has_its_direction(string kind, int x, int y, bool moves)
    {
        var stick = Sliding(kind == nameof(StickKind.StickMove) ? StickKind.StickMove : StickKind.StickLifting);
        Show(stick);
        Swipe(stick, x, y);
        Assert.Equal(moves, Story.IsInputBlocked);
        game.Step(Second);
        Assert.Equal((moves, false, moves ? 2f : 0), (stick.IsAtDest, Story.IsInputBlocked, stick.Position.Y));
    }

    [Fact]
    public void A_lift_follows_the_pointer_within_its_range_and_stays_down_after_a_drag_back()
    {
        var lift = Sliding(StickKind.StickLifting);
        Show(lift);
        var from = lift.OnStage;
        game.Screen.Pointer.Down(from);
        game.Screen.Pointer.Move(from - new Vector2(0, 20));
        game.Screen.Pointer.Move(from - new Vector2(0, 50));
        game.Step();
        Assert.Equal(.5f, lift.Position.Y, .01f);
        game.Screen.Pointer.Move(from - new Vector2(0, 900));
        game.Step();
        Assert.Equal(2, lift.Position.Y);
        game.Screen.Pointer.Move(from + new Vector2(20, 30));
        game.Screen.Pointer.Up(from + new Vector2(20, 30));
        game.Step(Second);
        Assert.Equal((false, 0f), (lift.IsAtDest, lift.Position.Y));
    }

    /// <summary>Without the block the stick would disappear at its second place.</summary>
    [Fact]
    public void A_stick_stopped_by_a_block_returns_and_is_not_lost()
    {
        var stick = Sliding(StickKind.StickMove, disappears: true);
        Show(stick, new ForceBreak(new(0, 2)));
        Swipe(stick, 0, 50);
        game.Step(Second);
        Assert.Equal((false, false, default, false), (stick.Destroyed, stick.IsAtDest, stick.Position, Story.IsInputBlocked));
    }

    // ---- characters

    [Fact]
    public void A_dog_starts_to_walk_when_its_way_is_free_and_nothing_moves()
    {
        var stick = new StickControl(new(0, .5f), 2);
        var dog = new Dog(Gait.ActorDog, new(new(-2, 0)), new(new(2, 0)));
        Show(stick, dog);
        Assert.Equal("fear", dog.Does);
        Swipe(stick, 0, 50);
        while (!stick.Destroyed)
        {
            Assert.Equal(-2, dog.Position.X);
            game.Step();
        }
        game.Step();
        Assert.Equal("walk", dog.Does);
        game.Step(Second);
        Assert.Equal(1, dog.Position.X, .001f);
        game.Step(Second);
        Assert.True(dog.IsArrived);
    }

    [Fact]
    public void A_bolt_pushed_into_its_way_stops_a_wolf_at_once()
    {
        var bolt = Sliding(StickKind.StickMove);
        var wolf = new Prowler(new(-3, 0), new(3, 0), bolt);
        Show(bolt, wolf);
        Tap(bolt);
        game.Step(Second);
        Assert.Equal("walk", wolf.Does);
        Tap(bolt);
        game.Step(Second);
        Assert.Equal("idle", wolf.Does);
        Assert.InRange(wolf.Position.X, -2, 0);
    }

    [Fact]
    public void A_won_story_cannot_be_lost_afterwards()
    {
        var barrel = new OilBarrel(new(0, 40));              // falls long enough to land after the win
        Show(new Fire(default), barrel);
        ((TestStory)Story).Result = true;
        game.StepUntil(() => barrel.Position.Y < .8f);
        game.Step(2 * Second);
        Assert.True(Story.Won);
        Assert.Null(PanelHelper.GetPanel<SmallGameFailWindow>());
    }
}
