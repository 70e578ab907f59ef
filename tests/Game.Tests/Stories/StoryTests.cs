using System.Numerics;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Stories;

/// <summary>The three stories, each played to its good and bad ends.</summary>
public sealed class StoryTests : StoryTestBase
{
    const int StonesIndex = 0, FireIndex = 1, WolfIndex = 2;

    static int Coins => PlayerDataManager.Instance.inventory.gold;

    /// <summary>Asserts the end of a story: expressions of the characters, the window that opens, and no coins.</summary>
    void AssertEnds(bool won)
    {
        var coins = Coins;
        game.StepUntil(static () => Story.Won != null);
        Assert.Equal(won, Story.Won);
        Assert.All(
            All<StoryActor>().Where(static actor => actor is not (Wolf or Prowler)),
            actor => Assert.Equal(won ? "happy" : "fear", actor.Does));
        game.Step(2 * Second);
        Assert.Equal(won, PanelHelper.GetPanel<SmallGameWinWindow>() is { Active: true });
        Assert.Equal(!won, PanelHelper.GetPanel<SmallGameFailWindow>() is { Active: true });
        Assert.Equal(coins, Coins);                          // the mini game is not unlocked, so nothing is paid
    }

    static bool IsAt(Dog dog, float x) => MathF.Abs(dog.Position.X - x) < .02f;

    // ---- stones

    [Fact]
    public void The_stones_story_is_won_by_hitting_the_wolf_and_crossing_the_pond()
    {
        Begin(StonesIndex);
        var sticks = All<StickControl>();
        var dog = All<Dog>().Single();
        Swipe(sticks[2], 100, 0);
        game.StepUntil(() => All<Stone>()[1].IsHarmless);
        Assert.Empty(All<Wolf>());
        game.Step(Second);
        Swipe(sticks[0], 0, 100);
        game.StepUntil(() => IsAt(dog, 4.4f));

        Swipe(sticks[3], 0, 100);                            // blocked by the other stick
        game.Step(2 * Second);
        Assert.False(sticks[3].Destroyed);
        Swipe(sticks[4], 0, 100);
        game.Step(2 * Second);
        Swipe(sticks[3], 0, 100);
        game.StepUntil(() => IsAt(dog, 6.3f));
        Swipe(sticks[5], 100, 0, at: -1);
        AssertEnds(won: true);
    }

    [Theory]
    [InlineData(0, 0, 100)]                                  // lets the wolf in
    [InlineData(1, 100, 0)]                                  // drops a stone on the dog
    public void The_stones_story_is_lost_by_pulling_a_wrong_stick(int stick, int x, int y)
    {
        Begin(StonesIndex);
        Swipe(All<StickControl>()[stick], x, y);
        AssertEnds(won: false);
    }

    // ---- fire

    [Fact]
    public void The_fire_story_is_won_by_leading_the_barrel_away_and_the_extinguisher_to_the_fire()
    {
        Begin(FireIndex);
        PutOutFire();
        AssertEnds(won: true);
    }

    void PutOutFire()
    {
        var (bolts, flap) = (All<SlidingStick>(), All<TurningStick>().Single());
        Tap(flap, at: 1);
        game.Step(Second);
        Tap(bolts[0]);
        game.Step(3 * Second);
        Swipe(flap, 100, 0, at: 1);
        game.Step(Second);
        Swipe(bolts[1], 100, 0);
    }

    [Fact]
    public void Falling_objects_take_the_same_path_after_a_restart()
    {
        Begin(FireIndex);
        var first = Fall();
        Stories.RestartSmallGame();
        game.Step(2 * Second + 5);
        Assert.Equal(first, Fall());

        Vector2[] Fall()
        {
            Tap(All<SlidingStick>()[0]);
            var barrel = All<OilBarrel>().Single();
            return [.. Enumerable.Range(0, 2 * Second).Select(_ =>
            {
                game.Step();
                return barrel.Position;
            })];
        }
    }

    [Theory]
    [InlineData(SceneId.level_Main)]
    [InlineData(SceneId.level_GamePlay)]
    public void A_won_story_pays_and_returns_to_the_scene_it_was_opened_from(SceneId from)
    {
        GameStart.BeginIn(from, level: 12);
        SmallGameManager.Instance.UnlockByLevel();
        game.Step(Second);
        SmallGameManager.Instance.Current = new(0, 3, 0) { Scene = SceneId.level_SmallGame };
        LevelManager.Instance.SwitchScene(from, SceneId.level_SmallGame);
        game.Step(4 * Second);
        Stories.StartStory(new FireStory());
        game.Step(3 * Second);
        var coins = Coins;
        PutOutFire();
        game.StepUntil(static () => Story.Won != null);
        Assert.Equal(coins + SmallGameEntry.Coins, Coins);   // nothing is lost if the program ends before the window opens
        game.StepUntil(static () => PanelHelper.GetPanel<SmallGameWinWindow>() is { Active: true });
        game.Step(2 * Second);
        game.Tap(PanelHelper.GetPanel<SmallGameWinWindow>()!.Visible<TextButton>().Single());
        game.Step(4 * Second);
        Assert.Equal(from, LevelManager.Instance.targetScene);
        Assert.Null(SmallGameRunningManager.Instance);
    }

    [Fact]
    public void The_fire_story_is_lost_when_the_barrel_falls_into_the_fire_and_can_be_restarted()
    {
        Begin(FireIndex);
        Tap(All<SlidingStick>()[0]);
        AssertEnds(won: false);

        var failed = Story;
        game.Tap(PanelHelper.GetPanel<SmallGameFailWindow>()!.Visible<TextButton>().Single());
        game.Step(2);
        Assert.NotEqual(failed, Story);
        Assert.Null(Story.Won);
        Assert.False(PanelHelper.GetPanel<SmallGameFailWindow>()!.Active);
        Assert.Equal(2, All<SlidingStick>().Length);
    }

    /// <summary>The window with the result, which also offers to double the coins, opens only after a moment.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_won_story_cannot_be_left_or_restarted(bool leaves)
    {
        Begin(FireIndex);
        PutOutFire();
        game.StepUntil(static () => Story.Won != null);
        var window = PanelHelper.GetPanel<SmallGameWindow>()!;
        if (leaves) window.OnEscape(); else game.Tap(window.Visible<Button>().First());
        game.Step(3 * Second);
        Assert.True(PanelHelper.GetPanel<SmallGameWinWindow>() is { Active: true });
    }

    /// <summary>The story stays open behind the loading screen for a second.</summary>
    [Fact]
    public void A_player_who_leaves_a_lost_story_does_not_see_its_result()
    {
        Begin(FireIndex);
        Tap(All<SlidingStick>()[0]);
        game.StepUntil(static () => Story.Won != null);
        game.Step(Second / 2);
        PanelHelper.GetPanel<SmallGameWindow>()!.OnEscape();
        game.Step(Second - 5);
        Assert.Null(PanelHelper.GetPanel<SmallGameFailWindow>());
    }

    // ---- wolf

    /// <summary>Leads the dog over the ladders to the fire.</summary>
    Dog ClimbToFire()
    {
        var dog = All<Dog>().Single();
        var ladders = All<TurningStick>();
        Tap(ladders[2], at: .2f);
        game.StepUntil(() => dog.Position.X > 1.8f);
        Tap(ladders[1], at: .2f);
        game.StepUntil(() => IsAt(dog, -.7f));
        return dog;
    }

    /// <summary>Lets the wolf run to the other side and closes the bolt before it returns.</summary>
    void LockWolfAway()
    {
        var (wolf, bolt) = (All<Prowler>().Single(), All<SlidingStick>()[4]);
        Swipe(bolt, 0, 100);
        game.StepUntil(() => wolf.Position.X > 2);
        Swipe(bolt, 0, -100);
        game.Step(Second);
        Assert.Equal("idle", wolf.Does);
    }

    Dog RideToHare()
    {
        var dog = ClimbToFire();
        LockWolfAway();
        var sticks = All<SlidingStick>();
        Tap(sticks[1]);                                      // releases the extinguisher
        game.StepUntil(() => dog.Position.Y > -1.05f);            // until the dog is on the lift
        game.Step(Second);
        Swipe(sticks[2], 0, 100);
        game.Step(2 * Second);
        Assert.True(dog.Position.Y > 4);                     // the dog has gone up with the lift
        Tap(sticks[3]);
        return dog;
    }

    [Fact]
    public void The_wolf_story_is_won_by_leading_the_dog_over_all_floors()
    {
        Begin(WolfIndex);
        RideToHare();
        AssertEnds(won: true);
    }

    [Fact]
    public void Arriving_in_the_same_step_as_the_failure_wins_the_story()
    {
        Begin(WolfIndex);
        var dog = RideToHare();
        game.StepUntil(() => dog.Position.X > 1.2f);
        Story.HasFailed = true;
        game.Step();
        Assert.True(dog.IsArrived);
        AssertEnds(won: true);
    }

    [Fact]
    public void The_wolf_story_is_lost_if_the_wolf_is_not_locked_away()
    {
        Begin(WolfIndex);
        ClimbToFire();
        Tap(All<SlidingStick>()[1]);
        AssertEnds(won: false);
    }

    [Fact]
    public void Releasing_the_barrel_loses_the_wolf_story_but_is_impossible_once_the_fire_is_out()
    {
        Begin(WolfIndex);
        ClimbToFire();
        LockWolfAway();
        var sticks = All<SlidingStick>();
        Tap(sticks[1]);
        game.Step(Second);
        Tap(sticks[0]);
        game.Step(Second);
        Assert.Equal((false, null), (sticks[0].Destroyed, Story.Won));

        Stories.RestartSmallGame();
        game.Step(3 * Second);
        Tap(All<SlidingStick>()[0]);
        AssertEnds(won: false);
    }

    // ---- all stories

    /// <summary>Random input from the first moment on. A story may be lost, but must always continue or end.</summary>
    [Theory]
    [InlineData(StonesIndex)]
    [InlineData(FireIndex)]
    [InlineData(WolfIndex)]
    public void Random_swipes_never_break_a_story(int number)
    {
        Begin(number);
        var dice = new Dice((ulong)number);
        for (var act = 0; act < 300; act++)
        {
            if (Story.Won != null || dice.Below(20) == 0) Stories.RestartSmallGame();
            var sticks = All<Stick>().Where(static stick => stick.Shown).ToArray();
            if (sticks.Length > 0)
                Swipe(sticks[dice.Below(sticks.Length)], dice.Between(-90, 90), dice.Between(-90, 90), at: dice.Between(-1, 1));
            game.Step(1 + dice.Below(dice.Below(3) == 0 ? 2 * Second : 20));
        }
    }
}
