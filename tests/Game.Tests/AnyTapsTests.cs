using System.Numerics;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Game.Tests;

/// <summary>
/// Plays the whole game with random input: taps, drags, the back key, videos, purchases, late answers of the phone, changes of the clock,
/// and restarts at any moment. Nothing may throw, and the player must always be able to continue.
/// </summary>
public sealed class AnyTapsTests : IDisposable
{
    /// <summary>Number of steps in a second.</summary>
    const int Second = 60;
    /// <summary>Seconds in which something must be on the screen that reacts to taps.</summary>
    const int LongestWait = 60;
    const int ActionCount = 300;

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    Dice dice = new(0);
    TestGame game = null!;
    /// <summary>True to run events, too, that aren't released to players yet.</summary>
    bool areGatesOpen;

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(1, 9)]
    [InlineData(2, 17)]
    [InlineData(3, 26)]
    [InlineData(4, 60)]
    [InlineData(5, 88)]
    public void Random_input_never_breaks_the_game(int seed, int levels) => Play(seed, "2023-09-10 12:00", levels);

    /// <summary>These events run only on their own dates.</summary>
    [Theory]
    [InlineData("2019-12-21", 35)]
    [InlineData("2020-06-14", 21)]
    [InlineData("2020-07-04", 700)]
    [InlineData("2020-10-24", 60)]
    [InlineData("2020-11-20", 35)]
    [InlineData("2020-12-21", 150)]
    [InlineData("2021-03-30", 60)]
    [InlineData("2022-05-02", 3600)]
    [InlineData("2022-12-26", 2000)]
    [InlineData("2023-03-04", 8)]
    [InlineData("2023-04-08", 90)]
    [InlineData("2023-09-08", 0)]
    public void Random_input_never_breaks_the_game_during_holiday_events(string day, int levels)
    {
        areGatesOpen = true;
        Play(seed: levels + 1, $"{day} 12:00", levels);
    }

    void Play(int seed, string now, int levels)
    {
        dice = new((ulong)seed);
        var store = new Store();
        store.Set("zvq_KeyAppOpenCount_AppOpenCountManager", 1);
        store.Set("zvq_KeyGameProgress", string.Concat(Enumerable.Repeat("3,", levels)));
        store.Set("zvq_KeyGold", dice.Below(3000));
        Begin(store, now);

        for (var action = 1; action <= ActionCount; action++)
        {
            ActAtRandom();
            Step(1 + dice.Below(dice.Below(4) == 0 ? 2 * Second : 8));
            if (action % 100 > 0) continue;
            game.Device.HoldsMessages = false;
            var waited = 0;
            for (; waited < LongestWait && !CanContinue(game); waited++) Step(Second);
            Assert.True(waited < LongestWait, $"Nothing reacts to taps after action {action}: {string.Join(", ", game.Windows)}");
        }
    }

    void Begin(Store store, string now)
    {
        game = TestGame.Start((ulong)dice.Below(int.MaxValue), now, store, new(folder));
        if (areGatesOpen) EventGate.Open();
        GameStart.Begin();
    }

    void Restart()
    {
        var (store, now) = (game.Running.Store, $"{Clock.Now:yyyy-MM-dd HH:mm}");
        game.Dispose();
        Begin(store, now);
    }

    void ActAtRandom()
    {
        var stage = game.Screen.Box.Size;
        Vector2 any = new(dice.Between(0, stage.X), dice.Between(0, stage.Y));
        Vector2 other = new(dice.Between(0, stage.X), dice.Between(0, stage.Y));
        switch (dice.Below(100))
        {
            case < 60: Tap(game, dice); break;
            case < 75: Tap(game, any); break;
            case < 80: game.Screen.Pointer.Down(any); game.Screen.Pointer.Move(other); game.Screen.Pointer.Up(other); break;
            case < 85: game.Screen.Keys.Up(Key.Escape); break;
            case < 88: game.Device.Ads.HasAdverts = dice.Below(3) > 0; break;
            case < 95: MeetGoals(game); break;
            case 95: game.Device.HoldsMessages ^= true; break;
            case 96: game.Device.IsNetworkReachable ^= true; break;
            case 97: game.MoveClock(TimeSpan.FromHours(dice.Below(40) - 8)); break;
            case 98: game.Screen.Resize(500 + dice.Below(1500), 700 + dice.Below(1500)); break;
            case 99: Restart(); break;
        }
    }

    /// <summary>Taps one to three random buttons within a single step, as players do on a slow machine.</summary>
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

    /// <summary>Meets all goals of the current level, because random taps would hardly ever win it.</summary>
    static void MeetGoals(TestGame game)
    {
        if (GamePlay.Instance is not { IsAtRest: true } || game.Status is not { runState: GameRunState.running, endWindowShown: false })
            return;
        foreach (var goal in game.Board.mTargetList) goal.collected = goal.arrived = goal.required;
    }

    void Step(int times)
    {
        for (; times > 0; times--)
        {
            while (game.Device.Sheet is { } sheet)
                switch (sheet, dice.Below(3))
                {
                    case (VideoSheet video, 0): video.Skip(); break;
                    case (VideoSheet video, _): video.Finish(); break;
                    case (AccountSheet account, 0): account.Cancel(); break;
                    case (AccountSheet account, _): account.Confirm(); break;
                    case (PurchaseSheet purchase, 0): purchase.Cancel(); break;
                    case (PurchaseSheet purchase, _): purchase.Pay(); break;
                }
            game.Step();
        }
    }

    /// <summary>Returns true if something on the screen reacts to taps.</summary>
    static bool CanContinue(TestGame game)
    {
        for (var y = 10; y < game.Screen.Box.Height; y += 40)
            for (var x = 10; x < game.Screen.Box.Width; x += 40)
                if (TakesTap(game, new(x, y))) return true;
        return false;
    }

    static bool TakesTap(TestGame game, Vector2 point) => game.Screen.NodeAt(point) is { } node
        ? node.Nearest<ITappable>() != null
        : GamePlay.Instance is { Shown: true, IsAtRest: true } board && board.CellAt(point) != null;
}
