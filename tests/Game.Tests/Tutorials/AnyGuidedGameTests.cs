using System.Numerics;
using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.Tutorials;

/// <summary>Somebody who plays the levels in which guides come, and taps anywhere meanwhile: no guide ever locks him in.</summary>
public class AnyGuidedGameTests
{
    /// <summary>For a whole measurement: a thousand.</summary>
    const int Games = 16;
    /// <summary>Seconds in which nothing comes of any tap.</summary>
    const int Locked = 60;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Games)];

    [Theory, MemberData(nameof(Seeds))]
    public void Every_level_comes_to_its_end(int seed)
    {
        var dice = new Dice((ulong)seed);
        var index = seed % 16;
        using var level = new GuidedLevel(index, reached: index, seed: (ulong)seed, waits: false);
        foreach (var booster in (PrizeKind[])[PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel]) PlayerDataManager.Instance.inventory.FillUp(booster, 99);
        if (dice.Below(2) == 0) foreach (var booster in (PrizeKind[])[PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall])
            level.Game.Status.startBoosters.Add(new(booster, isFree: true, fromWinStreak: false));     // they may lie side by side before anything was explained
        level.Game.Screen.Add(new Robot(Skill.All[dice.Below(3)], moves: 99));

        for (int steps = 0, moves = 0; !level.Game.Status.endWindowShown; steps++)
        {
            if (dice.Below(20) == 0) Tap(level.Game, dice);
            level.Game.Step();
            if (level.Game.Status.movesUsed != moves) (moves, steps) = (level.Game.Status.movesUsed, 0);
            Assert.True(steps < Locked * GuidedLevel.Second, $"Level {index + 1} stands still after {moves} moves: {string.Join(' ', level.Game.Windows)}");
        }
        level.Game.Step();
        Assert.Null(GuidedLevel.Guide);
    }

    /// <summary>On what a guide shows, on a booster, or anywhere on the board.</summary>
    static void Tap(TestGame game, Dice dice)
    {
        Vector2[] shown =
        [
            .. GuidedLevel.Guide?.Visible<Button>().Select(static button => button.OnStage) ?? [],
            .. game.Board.TappableCells?.Select(cell => game.Board.GetCellOnStage(cell.x, cell.y)) ?? [],
            .. GameWindow.Instance!.All<PropElement>().Select(static booster => booster.OnStage),
        ];
        var point = dice.Below(2) == 0 ? shown[dice.Below(shown.Length)] : new(dice.Between(0, 720), dice.Between(300, 1080));
        game.Screen.Pointer.Down(point);
        game.Screen.Pointer.Up(point);
    }
}
