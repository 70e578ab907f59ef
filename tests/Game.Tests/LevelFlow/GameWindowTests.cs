using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class GameWindowTests : DisplayTests
{
    [Fact]
    public void The_score_bar_takes_five_seconds_to_fill_and_shows_the_stars_on_the_way()
    {
        var bar = Display.All<ScoreBar>().Single();
        int StepsUntil(Func<bool> test)
        {
            var steps = 0;
            for (; !test(); steps++) game.Step();
            return steps;
        }
        var stars = bar.All<Picture>().Where(static picture => picture.Image == "ui/star").ToArray();
        game.Status.score = game.Status.targetScore = 5000;

        var first = StepsUntil(() => stars[0].Active);
        Assert.Equal("victory", Movement);
        var second = first + StepsUntil(() => stars[1].Active);
        var third = second + StepsUntil(() => stars[2].Active);
        var full = third + StepsUntil(() => bar.Part >= 1);
        Assert.Equal((1.6, 3.55, 4.95, 5), (Seconds(first), Seconds(second), Seconds(third), Seconds(full)));

        game.Status.score = 0;                               // as at the start of the next level
        game.Step();
        Assert.Equal(0, bar.Part);

        // rounded to a twentieth of a second
        static double Seconds(int steps) => Math.Round(steps / 3.0) * 3 / Second;
    }

    [Fact]
    public void A_goal_shows_the_items_left_and_a_tick_when_it_is_complete()
    {
        var boxes = game.Goal(1);
        var counter = Display.All<TargetElement>().Single(element => element.mTarget == boxes);
        string Shown() => string.Concat(counter.Visible<Text>().Select(static text => text.Value));

        (boxes.collected, boxes.arrived) = (2, 1);
        game.Step();
        Assert.Equal("2", Shown());

        boxes.arrived = 3;
        game.Step();
        Assert.Equal("", Shown());

        // no tick, because the tubs of the other goal can still release bubbles
        (boxes.itemType, game.Goal(0).itemType) = (EItemType.bubble, EItemType.bubbleBox_2_2);
        game.Step();
        Assert.Equal("0", Shown());
    }

    [Fact]
    public void Designers_can_show_the_completed_part_of_the_goals()
    {
        DifficultyAdjustmentManager.Instance.SetShowInfo(true);
        foreach (var goal in game.Board.mTargetList) goal.collected = goal.required;
        game.Step();

        Assert.Contains(Display.Visible<Text>(), static text => text.Value.EndsWith(" / 1.00") && !text.Value.StartsWith('1'));
    }

    [Fact]
    public void The_idle_level_display_allocates_nothing()
    {
        game.Step(5 * Second);

        Assert.Equal(0, TestGame.Allocated(() => game.Step(100)));
    }

    // ---- character beside the goals

    string Movement => Display.All<Actor>().Single().Figure.CurrentAnimation;

    [Fact]
    public void A_weaker_reaction_of_the_character_does_not_replace_a_stronger_one()
    {
        Display.RequestCharacterReaction(CharacterReaction.nervous);
        Display.RequestCharacterReaction(CharacterReaction.smile);
        Assert.Equal("nervous_1", Movement);
        game.Step(5 * Second);
        Assert.Equal("nervous_2", Movement);

        Display.RequestCharacterReaction(CharacterReaction.sad);
        Assert.Equal("fail1", Movement);

        Display.ClearCharacterReaction();
        Display.RequestCharacterReaction(CharacterReaction.idle);
        Assert.StartsWith("idle", Movement);
    }

    [Fact]
    public void The_character_stops_smiling_after_two_seconds()
    {
        Display.RequestCharacterReaction(CharacterReaction.smile);
        Assert.Equal("victory", Movement);
        game.Step(2 * Second);
        Assert.Equal("idle", Movement);
        Display.RequestCharacterReaction(CharacterReaction.say_hello);
        Assert.Equal("click", Movement);
    }
}
