using System.Numerics;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Tutorials;

public class GuideTests
{
    const int Second = GuidedLevel.Second;

    /// <summary>A level as its player meets it, with this guide.</summary>
    static GuidedLevel Explained(GuideFileRecord guide)
    {
        var level = new GuidedLevel(index: 2, reached: 2);
        PanelHelper.HidePanel<GuideWindow_Simple>();
        level.Settle();
        level.AssertGivenBack();

        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllBytes(Path.Combine(folder.FullName, "zvqguide_0003.bytes"), GuideFile.Write(guide));
        GamePlay.ResPath = Path.GetRelativePath(TestGame.AssetFolder, folder.FullName);
        level.Game.Board.ShowLevelGuide();
        folder.Delete(recursive: true);
        level.Game.Step(Second / 2);
        return level;
    }

    [Fact]
    public void Until_it_was_read_a_guide_lets_nothing_else_be_done()
    {
        using var level = Explained(new() { tipX = 100, tipY = 100, litCells = { new(46, 78), new(47, 78) } });
        var game = level.Game;
        var words = GuidedLevel.Guide!.Visible<Speech>().Single().OnStage;
        Assert.True(Vector2.Distance(new(360, 640 - 270), words) < 1, $"{words}");
        Assert.Equal([1, 1, .4f, .4f], [level.LightAt(0, 0), level.LightAt(1, 0), level.LightAt(2, 0), GuidedLevel.LightOn(GuidedLevel.Display.GoalPanel)]);

        level.TapAllBut(-1, -1);
        game.Screen.Keys.Up(Key.Escape);
        game.Step();
        Assert.Equal((false, 0), (level.CanPause(), game.Status.movesUsed));
        Assert.DoesNotContain("QuitConfirmWindow", game.Windows);

        var next = GuidedLevel.Guide!.Visible<Button>().Single().OnStage;
        game.Tap(next);
        game.Tap(next);                                      // a double click: no cube below may feel it
        game.Step(6);
        Assert.Null(GuidedLevel.Guide);
        game.Step(Second / 4);
        level.AssertGivenBack();
        Assert.Equal(0, game.Status.movesUsed);
        game.Tap(0, 0);
        game.Tap(0, 1);
        Assert.Equal(1, game.Status.movesUsed);
    }

    /// <summary>Also what falls in meanwhile comes into the dark.</summary>
    [Fact]
    public void A_special_piece_is_fired_as_soon_as_one_was_made()
    {
        using var level = new GuidedLevel(index: 1, reached: 1);
        var game = level.Game;
        level.ReadOn();
        game.Tap(3, 4);                                      // five cubes
        Assert.True(TestBGuideManager.Instance.frontPropDone);
        Assert.False(level.CanPause());
        level.Settle();

        var rocket = game.Board.FindPiecesOfType(EItemType.rocket, includeMoving: true, includeCovered: true, includeChained: true).Single();
        Assert.Equal([.4f, 1], level.Pieces.Select(piece => GuidedLevel.LightOn(game.Board.ElementOf(piece))).Distinct().Order());
        level.TapAllBut(rocket.x - 46, rocket.y - 78);
        Assert.Equal(1, game.Status.movesUsed);
        game.Tap(rocket);
        Assert.Equal(2, game.Status.movesUsed);
        level.Settle();
        level.AssertGivenBack();
        Assert.True(level.CanPause());
    }

    [Fact]
    public void Two_special_pieces_side_by_side_are_fired_together()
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
        level.AssertGivenBack();
    }

    /// <summary>Five cubes make the first special piece, and are the last that the level wanted.</summary>
    [Fact]
    public void The_blast_that_wins_leaves_no_guide_to_the_next_level()
    {
        using var level = new GuidedLevel(index: 1, reached: 1);
        var game = level.Game;
        level.ReadOn();
        foreach (var goal in game.Board.mTargetList) goal.required = goal.color == EColorType.yellow ? 5 : 0;
        game.Tap(3, 4);
        while (!game.Windows.Contains("VictoryWindow")) game.Step();
        game.Step(2 * Second);
        while (GamePlay.mLevelInfo!.index == 1)
        {
            game.Tap(PanelHelper.GetPanel<VictoryWindow>()!.Visible<TextButton>().First());
            game.Step(Second / 2);
        }
        game.Step(5 * Second);
        level.ReadOn();
        level.AssertGivenBack();
        Assert.True(level.CanPause());
    }

    [Fact]
    public void Who_plays_on_after_the_last_move_is_not_locked_in()
    {
        using var level = new GuidedLevel(index: 1, reached: 1);
        var game = level.Game;
        level.ReadOn();
        game.Status.movesUsed = game.Status.movesHandled = game.Status.movesLimit - 1;
        game.Tap(3, 4);
        while (!game.Windows.Contains("MovesUseOutWindow")) game.Step();
        game.Step(Second / 4);
        Assert.Null(GuidedLevel.Guide);
        level.AssertGivenBack();
    }

    /// <summary>Guides that name their cells: each is over when what it asks for has been done, or can't be done.</summary>
    [Fact]
    public void A_guide_without_anything_to_tap_gives_everything_back()
    {
        using var level = new GuidedLevel(index: 4, reached: 4);
        PanelHelper.ShowPanel<Guide_5_Window>();
        level.Game.Step(10);
        Assert.Null(GuidedLevel.Guide);
        level.AssertGivenBack();
    }

    [Fact]
    public void The_first_guide_leads_from_a_move_to_the_goals()
    {
        using var level = new GuidedLevel(index: 4, reached: 4);
        var game = level.Game;
        var group = game.Board.tapGroups.First(static group => group.members.Count is > 1 and < 5).members.ConvertAll(index => game.Board.GetPiece(index)!.Place);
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
        level.AssertGivenBack();
    }
}
