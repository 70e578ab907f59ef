using System.Numerics;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Game.Tests;

/// <summary>The whole game under hasty fingers: taps, drags, the back key, videos and purchases in any order. Whatever comes of it, nothing fails, and the player can go on.</summary>
public sealed class AnyTapsTests
{
    const int Acts = 400, Second = 60, LongestWait = 60, Levels = 90;

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 5)];

    [Theory, MemberData(nameof(Seeds))]
    public void Whatever_somebody_taps_the_game_goes_on(int seed)
    {
        var dice = new Dice((ulong)seed);
        using var game = TestGame.Start((ulong)seed);
        game.Running.Store.Set("zvq_KeyAppOpenCount_AppOpenCountManager", 1);
        game.Running.Store.Set("zvq_KeyGameProgress", string.Concat(Enumerable.Repeat("3,", dice.Below(Levels))));
        game.Running.Store.Set("zvq_KeyGold", dice.Below(3000));
        GameStart.Begin();

        for (var act = 1; act <= Acts; act++)
        {
            Act(game, dice);
            Step(game, dice, 1 + dice.Below(dice.Below(4) == 0 ? 2 * Second : 8));
            if (act % 100 > 0) continue;
            var waited = 0;
            for (; waited < LongestWait && !CanGoOn(game); waited++) Step(game, dice, Second);
            Assert.True(waited < LongestWait, $"After act {act} nothing can be tapped any more: {string.Join(", ", game.Windows)}");
        }
    }

    static void Act(TestGame game, Dice dice)
    {
        var stage = game.Screen.Box.Size;
        Vector2 any = new(dice.Between(0, stage.X), dice.Between(0, stage.Y)), other = new(dice.Between(0, stage.X), dice.Between(0, stage.Y));
        switch (dice.Below(20))
        {
            case < 12: Tap(game, dice); break;
            case < 16: Tap(game, any); break;
            case 16: game.Screen.Pointer.Down(any); game.Screen.Pointer.Move(other); game.Screen.Pointer.Up(other); break;
            case 17: game.Screen.Keys.Up(Key.Escape); break;
            case 18: game.Device.Ads.HasAdverts = dice.Below(3) > 0; break;
            case 19: MeetGoals(game); break;
        }
    }

    /// <summary>One to three of what can be tapped, all in one step, as after a hitch of the machine.</summary>
    static void Tap(TestGame game, Dice dice)
    {
        Button[] all = [.. game.Screen.All<Button>().Where(static button => button.Shown)];
        for (int tries = 0, taps = dice.Below(3); taps >= 0 && tries < all.Length; tries++)
        {
            var button = all[dice.Below(all.Length)];
            if (game.Screen.NodeAt(button.OnStage)?.Nearest<Button>() != button) continue;
            Tap(game, button.OnStage);
            taps--;
        }
    }

    static void Tap(TestGame game, Vector2 point)
    {
        game.Screen.Pointer.Down(point);
        game.Screen.Pointer.Up(point);
    }

    /// <summary>Chance alone would hardly ever win a level.</summary>
    static void MeetGoals(TestGame game)
    {
        if (GamePlay.Instance is not { IsAtRest: true } || game.Status is not { runState: GameRunState.running, endWindowShown: false }) return;
        foreach (var goal in game.Board.mTargetList) goal.collected = goal.arrived = goal.required;
    }

    static void Step(TestGame game, Dice dice, int times)
    {
        for (; times > 0; times--)
        {
            while (game.Device.Sheet is { } sheet)
                switch (sheet, dice.Below(3))
                {
                    case (VideoSheet video, 0): video.BreakOff(); break;
                    case (VideoSheet video, _): video.Finish(); break;
                    case (AccountSheet account, 0): account.Cancel(); break;
                    case (AccountSheet account, _): account.Confirm(); break;
                    case (PurchaseSheet purchase, 0): purchase.Cancel(); break;
                    case (PurchaseSheet purchase, _): purchase.Pay(); break;
                }
            game.Step();
        }
    }

    static bool CanGoOn(TestGame game)
    {
        for (var y = 10; y < game.Screen.Box.Height; y += 40)
            for (var x = 10; x < game.Screen.Box.Width; x += 40)
                if (game.Screen.NodeAt(new(x, y)) is { } node ? node.Nearest<ITappable>() != null : GamePlay.Instance is { Shown: true, IsAtRest: true } board && board.CellAt(new(x, y)) != null) return true;
        return false;
    }
}
