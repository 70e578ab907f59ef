using System.Numerics;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Tutorials;

public class GuideTests
{
    const int Second = GuidedLevel.Second;

    /// <summary>Opens a level and shows this guide in place of the level's own.</summary>
    static GuidedLevel OpenLevelWith(GuideFileRecord guide)
    {
        var level = new GuidedLevel(index: 2, reached: 2);
        PanelHelper.HidePanel<GuideWindow_Simple>();
        level.Settle();
        level.AssertNothingIsBlocked();

        var folder = Directory.CreateDirectory(Path.Combine(TestGame.AssetFolder, $"{Guid.NewGuid():N}"));
        File.WriteAllBytes(Path.Combine(folder.FullName, "zvqguide_0003.bytes"), GuideFile.Write(guide));
        GamePlay.ResPath = folder.Name;
        level.Game.Board.ShowLevelGuide();
        folder.Delete(recursive: true);
        level.Game.Step(Second / 2);
        return level;
    }

    [Fact]
    public void An_open_level_guide_blocks_all_other_input()
    {
        using var level = OpenLevelWith(new() { tipX = 100, tipY = 100, litCells = { new(46, 78), new(47, 78) } });
        var game = level.Game;
        var words = GuidedLevel.Guide!.Visible<Speech>().Single().OnStage;
        Assert.True(Vector2.Distance(new(360, 640 - 270), words) < 1, $"{words}");
        Assert.Equal(
            [1, 1, .4f, .4f],
            [level.LightAt(0, 0), level.LightAt(1, 0), level.LightAt(2, 0), GuidedLevel.LightOn(GuidedLevel.Display.GoalPanel)]);

        level.TapAllExcept(-1, -1);
        game.Screen.Keys.Up(Key.Escape);
        game.Step();
        Assert.Equal((false, 0), (level.CanPause(), game.Status.movesUsed));
        Assert.DoesNotContain("QuitConfirmWindow", game.Windows);

        var next = GuidedLevel.Guide!.Visible<Button>().Single().OnStage;
        game.Tap(next);
        game.Tap(next);                                      // a double click must not reach the cubes below
        game.Step(6);
        Assert.Null(GuidedLevel.Guide);
        game.Step(Second / 4);
        level.AssertNothingIsBlocked();
        Assert.Equal(0, game.Status.movesUsed);
        game.Tap(0, 0);
        game.Tap(0, 1);
        Assert.Equal(1, game.Status.movesUsed);
    }

    /// <summary>A selected hammer would replace the first move, and without a hammer the button opens the shop.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_open_level_guide_blocks_the_boosters(int hammers)
    {
        using var level = new GuidedLevel(index: 12, reached: 12, hammers);
        var (game, hammer) = (level.Game, GuidedLevel.Display.FindButton(PrizeKind.prop_hammer));
        game.Tap(hammer);
        Assert.False(IsUsed());
        level.CloseLevelGuide();
        game.Tap(hammer);
        Assert.True(IsUsed());

        bool IsUsed() => game.Status.selectedBooster == InLevelBoosterKind.hammer || game.Windows.Contains("BuyPropWindow");
    }

    /// <summary>Pieces that drop in later are darkened, too.</summary>
    [Fact]
    public void After_making_a_special_piece_the_guide_asks_to_use_it()
    {
        using var level = new GuidedLevel(index: 1, reached: 1);
        var game = level.Game;
        level.CloseLevelGuide();
        game.Tap(3, 4);                                      // a group of five cubes
        Assert.True(TestBGuideManager.Instance.frontPropDone);         // already now, in case that the player leaves the program
        Assert.False(level.CanPause());
        level.Settle();

        var rocket = game.Board.FindPiecesOfType(EItemType.rocket, includeMoving: true, includeCovered: true, includeChained: true)
            .Single();
        Assert.Equal([.4f, 1], level.Pieces.Select(piece => GuidedLevel.LightOn(game.Board.ElementOf(piece))).Distinct().Order());
        level.TapAllExcept(rocket.x - 46, rocket.y - 78);
        Assert.Equal(1, game.Status.movesUsed);
        game.Tap(rocket);
        Assert.Equal(2, game.Status.movesUsed);
        level.Settle();
        level.AssertNothingIsBlocked();
        Assert.True(level.CanPause());
    }

    [Fact]
    public void The_guide_for_combining_special_pieces_highlights_them_until_they_are_combined()
    {
        using var level = new GuidedLevel(index: 4, reached: 4);
        var game = level.Game;
        game.Board.DamageChainsAt(48, 80, EItemType.rocket, EColorType.none, activatable: true, countGoals: false);
        game.Board.DamageChainsAt(49, 80, EItemType.bomb, EColorType.none, activatable: true, countGoals: false);
        game.Step(2 * Second);
        Assert.IsType<TestBGuide_Combine>(GuidedLevel.Guide);
        Assert.Equal([1, 1, .4f], [level.LightAt(2, 2), level.LightAt(3, 2), level.LightAt(4, 2)]);
        game.Tap(3, 2);
        level.Settle();
        Assert.Equal(0, game.Board.CountPiecesOfType(EItemType.rocket, includeMoving: true));
        level.AssertNothingIsBlocked();
    }

    /// <summary>The five cubes that make the first special piece also complete the goal of the level.</summary>
    [Fact]
    public void A_guide_started_by_the_winning_move_does_not_stay_open_in_the_next_level()
    {
        using var level = new GuidedLevel(index: 1, reached: 1);
        var game = level.Game;
        level.CloseLevelGuide();
        foreach (var goal in game.Board.mTargetList) goal.required = goal.color == EColorType.yellow ? 5 : 0;
        game.Tap(3, 4);
        game.WaitFor("VictoryWindow");
        game.Step(2 * Second);
        for (var taps = 0; GamePlay.mLevelInfo!.index == 1; taps++)
        {
            Assert.True(taps < 20, "The next level doesn't start.");
            game.Tap(PanelHelper.GetPanel<VictoryWindow>()!.Visible<TextButton>().First());
            game.Step(Second / 2);
        }
        game.Step(5 * Second);
        level.CloseLevelGuide();
        level.AssertNothingIsBlocked();
        Assert.True(level.CanPause());
    }

    [Fact]
    public void A_guide_started_by_the_last_move_blocks_nothing_and_is_shown_again()
    {
        using var level = new GuidedLevel(index: 1, reached: 1);
        var game = level.Game;
        level.CloseLevelGuide();
        game.Status.movesUsed = game.Status.movesHandled = game.Status.movesLimit - 1;
        game.Tap(3, 4);
        game.WaitFor("MovesUseOutWindow");
        game.Step(Second / 4);
        Assert.Null(GuidedLevel.Guide);
        level.AssertNothingIsBlocked();

        PanelHelper.HidePanel<MovesUseOutWindow>();
        level.TryAgain();
        level.CloseLevelGuide();
        game.Tap(3, 4);
        level.Settle();
        Assert.IsType<TestBGuide_Prop>(GuidedLevel.Guide);
    }

    [Fact]
    public void The_guide_for_combining_special_pieces_does_not_open_over_the_offer_of_more_moves()
    {
        using var level = new GuidedLevel(index: 4, reached: 4);
        var game = level.Game;
        game.Board.DamageChainsAt(48, 80, EItemType.rocket, EColorType.none, activatable: true, countGoals: false);
        game.Board.DamageChainsAt(49, 80, EItemType.bomb, EColorType.none, activatable: true, countGoals: false);
        game.Status.movesUsed = game.Status.movesHandled = game.Status.movesLimit;
        game.WaitFor("MovesUseOutWindow");
        game.Step(Second);
        Assert.Null(GuidedLevel.Guide);

        PanelHelper.GetPanel<MovesUseOutWindow>()!.ContinueAfterPurchase();
        game.Step(2 * Second);
        Assert.IsType<TestBGuide_Combine>(GuidedLevel.Guide);
    }

    [Fact]
    public void A_guide_without_a_cell_to_tap_closes_at_once()
    {
        using var level = new GuidedLevel(index: 4, reached: 4);
        PanelHelper.ShowPanel<Guide_5_Window>();
        level.Game.Step(10);
        Assert.Null(GuidedLevel.Guide);
        level.AssertNothingIsBlocked();
    }

    [Fact]
    public void The_first_guide_highlights_a_move_and_then_the_goals()
    {
        using var level = new GuidedLevel(index: 4, reached: 4);
        var game = level.Game;
        var members = game.Board.tapGroups.First(static group => group.members.Count is > 1 and < 5).members;
        var group = members.ConvertAll(index => game.Board.GetPiece(index)!.Place);
        game.Status.guidePositions.AddRange(group);
        PanelHelper.ShowPanel<Guide_1_Window>();
        game.Step(10);
        game.Tap(group[0].x - 46, group[0].y - 78);
        game.Step(Second / 2);
        Assert.Equal(1, GuidedLevel.LightOn(GuidedLevel.Display.GoalPanel));
        game.Step(Second);
        Assert.Equal((1, .4f), (GuidedLevel.LightOn(GuidedLevel.Display.GoalPanel), GuidedLevel.LightOn(BGImageSize.Instance)));
        game.Tap(GuidedLevel.Guide!.Visible<Button>().Single());
        level.Settle();
        level.AssertNothingIsBlocked();
    }
}
