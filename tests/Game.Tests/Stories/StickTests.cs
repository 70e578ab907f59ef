using System.Numerics;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Stories;

/// <summary>Sticks, and who waits for them, alone on an empty stage.</summary>
public sealed class StickTests : ToldStory
{
    sealed class Bench : Story
    {
        public Bench(params Node[] things) => Add(things);

        public bool? Ends;

        public override string Country => "stories/cliffs";
        public override (Vector2, Vector2) Sights => default;
        protected override bool? Outcome => Ends;
        protected override IEnumerable<StoryActor> Heroes => All<StoryActor>();
    }

    void Show(params Node[] things) => Begin(-1, new Bench(things));

    static SlidingStick Sliding(StickKind kind, bool isLost = false) => new(kind, default, new(0, 2), "stories/pin", 1) { IsLost = isLost };

    // ---- with a ring

    [Fact]
    public void A_swipe_pulls_a_stick_out_while_all_others_refuse()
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

    /// <summary>It hangs down from its ring, and its free end goes where the finger goes.</summary>
    [Theory]
    [InlineData(90, 50, 0, 90)]
    [InlineData(90, -50, 0, 0)]
    [InlineData(90, 50, 40, 0)]                              // along the stick rather than across
    [InlineData(90, 0, 0, 90)]
    [InlineData(-90, -50, 0, -90)]
    [InlineData(-90, 0, 0, 0)]
    public void A_hanging_stick_swings_to_the_side_and_then_back(float byRotate, int x, int y, float turned)
    {
        var stick = new StickControl(default, 2, turn: 0, byRotate);
        Show(stick);
        Swipe(stick, x, y, at: -1);
        game.Step(2 * Second);
        Assert.Equal(turned, stick.Turn, .01f);
        if (turned == 0) return;
        Swipe(stick, 0, 50, at: -1);                         // the free end lies at the side now
        game.Step(2 * Second);
        Assert.Equal(turned, stick.Turn, .01f);
        Swipe(stick, 0, -50, at: -1);
        game.Step(2 * Second);
        Assert.Equal(0, stick.Turn, .01f);
    }

    // ---- without one

    public static TheoryData<string, int, int, bool> Swipes => new()
    {
        { nameof(StickKind.StickMove), 0, 0, true }, { nameof(StickKind.StickMove), 49, 50, true }, { nameof(StickKind.StickMove), 51, 50, false },
        { nameof(StickKind.StickLifting), 90, 10, true }, { nameof(StickKind.StickLifting), 90, -1, false },
    };

    [Theory]
    [MemberData(nameof(Swipes))]
    public void A_stick_goes_to_its_other_place_if_the_swipe_does_not_miss_its_way(string kind, int x, int y, bool goes)
    {
        var stick = Sliding(kind == nameof(StickKind.StickMove) ? StickKind.StickMove : StickKind.StickLifting);
        Show(stick);
        Swipe(stick, x, y);
        Assert.Equal(goes, Story.IsInputBlocked);
        game.Step(Second);
        Assert.Equal((goes, false, goes ? 2f : 0), (stick.IsAtDest, Story.IsInputBlocked, stick.Position.Y));
    }

    [Fact]
    public void A_lift_follows_the_finger_as_far_as_it_goes_and_stays_there()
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

    /// <summary>Its own way back holds the story, and nothing else does afterwards, though one stick was at rest.</summary>
    [Fact]
    public void A_stick_that_runs_into_a_block_comes_back_and_is_not_lost()
    {
        var stick = Sliding(StickKind.StickMove, isLost: true);
        Show(stick, new ForceBreak(new(0, 2)));
        Swipe(stick, 0, 50);
        game.Step(Second);
        Assert.Equal((false, false, default, false), (stick.Destroyed, stick.IsAtDest, stick.Position, Story.IsInputBlocked));
    }

    // ---- who waits

    [Fact]
    public void A_dog_sets_out_in_the_moment_in_which_his_way_is_free_and_nothing_moves()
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
    public void A_bolt_in_his_way_stops_a_wolf_at_once()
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
    public void A_story_that_is_won_cannot_be_lost_any_more()
    {
        var barrel = new OilBarrel(new(0, 40));              // it has a long way to fall
        Show(new Fire(default), barrel);
        ((Bench)Story).Ends = true;
        StepUntil(() => barrel.Position.Y < .8f);
        game.Step(2 * Second);
        Assert.True(Story.Won);
        Assert.Null(PanelHelper.GetPanel<SmallGameFailWindow>());
    }
}
