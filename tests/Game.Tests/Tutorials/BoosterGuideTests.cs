using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Tutorials;

public class BoosterGuideTests
{
    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    [Fact]
    public void The_hammer_guide_gives_a_free_hammer_for_one_highlighted_cell_at_each_attempt()
    {
        using var level = new GuidedLevel(index: 9, reached: 9, hammers: 0);
        var game = level.Game;
        Assert.IsType<GuideWindow_Hammer>(GuidedLevel.Guide);
        Assert.Equal((1, 1), (Inventory.hammerNum.Value, game.Running.Store.Get("zvq_KeyHammerNum", 0)));

        game.Tap(GuidedLevel.Display.FindButton(PrizeKind.prop_rocket_cross));
        level.TapAllExcept(-1, -1);
        Assert.Equal((InLevelBoosterKind.none, 0), (game.Status.selectedBooster, game.Status.movesUsed));

        game.Tap(GuidedLevel.Display.FindButton(PrizeKind.prop_hammer));
        game.Step(10);
        game.Tap(GuidedLevel.Display.FindButton(PrizeKind.prop_hammer));         // a double click doesn't deselect the hammer
        level.TapAllExcept(4, 6);
        Assert.Equal((InLevelBoosterKind.hammer, 0), (game.Status.selectedBooster, game.Status.hammerUses));
        Assert.Equal((1, .4f), (level.LightAt(4, 6), level.LightAt(4, 5)));

        var struck = game.Piece(4, 6);
        game.Tap(4, 6);
        Assert.Equal((1, 1), (game.Status.hammerUses, Inventory.hammerNum.Value));
        game.Step(7);
        Assert.Null(GuidedLevel.Guide);
        level.Settle();
        level.AssertNothingIsBlocked();
        Assert.DoesNotContain(struck, level.Pieces);

        level.TryAgain();
        Assert.IsType<GuideWindow_Hammer>(GuidedLevel.Guide);
    }

    /// <summary>The arrow points at the new booster as soon as the level has begun.</summary>
    [Fact]
    public void The_arrow_is_in_its_place_in_the_first_frame()
    {
        using var level = new GuidedLevel(index: 9, reached: 9, waits: false);
        level.Game.StepUntil(static () => GuidedLevel.Guide?.Visible<GuideArrow>().Any() == true);
        var arrow = GuidedLevel.Guide!.Visible<GuideArrow>().Single();
        var place = arrow.OnStage;
        level.Game.Step();

        Assert.Equal(place, arrow.OnStage);
    }

    [Theory]
    [InlineData(11, PrizeKind.prop_rocket_cross, 8)]
    [InlineData(15, PrizeKind.prop_ferrisWheel, 7)]
    public void Each_booster_guide_accepts_its_highlighted_cell(int index, PrizeKind booster, int row)
    {
        using var level = new GuidedLevel(index, reached: index);
        level.Game.Tap(GuidedLevel.Display.FindButton(booster));
        level.Game.Step(10);
        level.Game.Tap(4, row);
        Assert.Equal(1, level.Game.Status.crossRocketUses + level.Game.Status.ferrisWheelUses);
        level.Settle();
        level.AssertNothingIsBlocked();
    }

    [Fact]
    public void The_ferris_wheel_guide_highlights_another_cube_if_the_first_is_caged()
    {
        using var level = new GuidedLevel(index: 15, reached: 15);
        level.Game.Cell(4, 7).cage = 1;
        level.Game.Tap(GuidedLevel.Display.FindButton(PrizeKind.prop_ferrisWheel));
        level.Game.Step(10);
        var shown = level.Game.Board.TappableCells!.Single();
        Assert.Equal(EItemType.cube, level.Game.Board.PieceAt(shown)!.type);
        level.Game.Tap(level.Game.Board.PieceAt(shown)!);
        Assert.Equal(1, level.Game.Status.ferrisWheelUses);
    }

    /// <summary>Neither booster guides nor level guides are shown.</summary>
    [Fact]
    public void Playing_an_earlier_level_again_shows_no_guide()
    {
        using var level = new GuidedLevel(index: 3, reached: 9);
        Assert.Null(GuidedLevel.Guide);
        level.AssertNothingIsBlocked();
    }

    [Fact]
    public void Without_a_usable_cell_the_booster_guide_closes_and_any_cell_can_be_hit()
    {
        using var level = new GuidedLevel(index: 9, reached: 9);
        level.Game.Cell(4, 6).curtain = 1;
        level.Game.Tap(GuidedLevel.Display.FindButton(PrizeKind.prop_hammer));
        level.Game.Step(GuidedLevel.Second);
        Assert.Null(GuidedLevel.Guide);
        level.Game.Tap(0, 0);
        Assert.Equal(1, level.Game.Status.hammerUses);
    }
}
