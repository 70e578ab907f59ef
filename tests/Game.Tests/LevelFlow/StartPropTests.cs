namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class StartPropTests : DisplayTests
{
    int finished;

    void Open(params StartBoosterRecord[] boosters)
    {
        game.Status.startBoosters.AddRange(boosters);
        PanelHelper.ShowPanel<StartPropWindow>(window => window.SetOnClosed(() => finished++));
    }

    BoardPieceInfo[] Specials =>
        [
            .. ((EItemType[])[EItemType.rocket, EItemType.bomb, EItemType.colorBall]).SelectMany(type =>
                game.Board.FindPiecesOfType(type, includeMoving: true, includeCovered: true, includeChained: true)),
        ];

    void AssertSpecials(params EItemType[] expected) => Assert.Equal(expected, Specials.Select(static piece => piece.type));

    [Fact]
    public void Start_boosters_are_paid_once_and_placed_one_after_another()
    {
        Inventory.SetPreProp1(2);
        foreach (var cube in game.Board.FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered: true, includeChained: true))
            cube.color = game.Goal(0).color;                 // a replaced cube doesn't count for the goal
        Open(
            new(PrizeKind.prop_RandomPosRocket, isFree: false, fromWinStreak: false),
            new(PrizeKind.prop_RandomPosBomb, isFree: false, fromWinStreak: false) { hadFreeTime = true });

        game.Step((int)(.7f * Second) - 1);
        AssertSpecials();
        game.Step(2);
        AssertSpecials(EItemType.rocket);
        Assert.Equal((1, 1), (Inventory.randomPosRocket.Value, Inventory.randomPosBomb.Value));

        game.Step((int)(.5f * Second) - 3);
        AssertSpecials(EItemType.rocket);
        game.Step(3);
        AssertSpecials(EItemType.rocket, EItemType.bomb);
        if (Specials is [var rocket, var bomb]) Assert.True(Math.Abs(rocket.x - bomb.x) + Math.Abs(rocket.y - bomb.y) > 1);

        game.Step(Second);
        Assert.Equal((1, 0, 0), (finished, game.Status.startBoosters.Count, game.Goal(0).collected));
    }

    [Fact]
    public void Each_start_booster_costs_one_of_its_own_kind()
    {
        Inventory.SetPreProp1(2);
        Inventory.SetPreProp2(3);
        Inventory.SetPreProp3(4);
        Open(
            new(PrizeKind.prop_RandomPosRocket, isFree: false, fromWinStreak: false),
            new(PrizeKind.prop_RandomPosBomb, isFree: false, fromWinStreak: false),
            new(PrizeKind.prop_RandomPosBall, isFree: false, fromWinStreak: false));
        game.Step(Second);
        Assert.Equal((1, 2, 3), (Inventory.randomPosRocket.Value, Inventory.randomPosBomb.Value, Inventory.randomPosBall.Value));
    }

    [Fact]
    public void The_board_is_not_shuffled_before_all_boosters_are_placed()
    {
        game.Level("r r b g y", goals: "cube orange 9");
        Open(
            new(PrizeKind.prop_RandomPosRocket, isFree: true, fromWinStreak: false),
            new(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: false),
            new(PrizeKind.prop_RandomPosBall, isFree: true, fromWinStreak: false));
        game.Step(5 * Second);
        AssertSpecials(EItemType.rocket, EItemType.bomb, EItemType.colorBall);
    }

    [Fact]
    public void A_video_watched_before_the_level_adds_three_moves()
    {
        var board = game.BoardText;
        game.Status.startedFromVideo = true;
        Open();
        game.Step((int)(.7f * Second) + (int)(1.5f * Second) - 2);
        Assert.Equal(20, game.Status.movesLimit);
        game.Step(5);
        Assert.Equal(23, game.Status.movesLimit);

        game.Step(Second);
        Assert.Equal((1, board, false), (finished, game.BoardText, game.Status.startedFromVideo));
    }

    [Fact]
    public void Bombs_from_a_winning_streak_are_free()
    {
        StartBoosterRecord bomb = new(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: true);
        Open(bomb, bomb, bomb);
        game.Step(5 * Second);
        AssertSpecials(EItemType.bomb, EItemType.bomb, EItemType.bomb);
        Assert.Equal((1, 1), (finished, Inventory.randomPosBomb.Value));
    }
}
