using System.Numerics;
using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.Tutorials;

/// <summary>Plays levels with guides and taps at random. No guide may block the player.</summary>
public class AnyGuidedGameTests
{
    /// <summary>Number of games with different random numbers. Use 1000 for a thorough check.</summary>
    const int Games = 16;
    /// <summary>Seconds without a successful move after which the game counts as blocked.</summary>
    const int SecondsUntilBlocked = 60;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Games)];

    [Theory, MemberData(nameof(Seeds))]
    public void Random_taps_never_block_a_level_with_a_guide(int seed)
    {
        var dice = new Dice((ulong)seed);
        var index = seed % 16;
        using var level = new GuidedLevel(index, reached: index, seed: (ulong)seed, waits: false);
        foreach (var booster in (PrizeKind[])[PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel])
            PlayerDataManager.Instance.inventory.FillUp(booster, 99);
        PrizeKind[] startBoosters = dice.Below(2) == 0
            ? [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall]
            : [];
        // start boosters can lie side by side before the guide about combinations was shown
        foreach (var booster in startBoosters)
            level.Game.Status.startBoosters.Add(new(booster, isFree: true, fromWinStreak: false));
        level.Game.Screen.Add(new Robot(Skill.All[dice.Below(3)], moves: 99));

        for (int steps = 0, moves = 0; !level.Game.Status.endWindowShown; steps++)
        {
            if (dice.Below(20) == 0) Tap(level.Game, dice);
            level.Game.Step();
            if (level.Game.Status.movesUsed != moves) (moves, steps) = (level.Game.Status.movesUsed, 0);
            Assert.True(
                steps < SecondsUntilBlocked * GuidedLevel.Second,
                $"Level {index + 1} is blocked after {moves} moves: {string.Join(' ', level.Game.Windows)}");
        }
        level.Game.Step();
        Assert.Null(GuidedLevel.Guide);
    }

    /// <summary>Taps something that a guide highlights, a booster, or any point of the board.</summary>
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
