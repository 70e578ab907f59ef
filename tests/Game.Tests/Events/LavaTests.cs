using Cubegrove.Engine.Saving;
using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Tests.Events;

/// <summary>It joins the game as a guest: its windows aren't written yet.</summary>
public sealed class LavaTests
{
    readonly Store store = new();

    static LavaActivityManager Lava => LavaActivityManager.Instance;
    static int Coins => PlayerDataManager.Instance.inventory.gold;

    /// <summary>Comes to the map at that time, with what was saved before.</summary>
    TestGame Start(string now)
    {
        var game = TestGame.Start(now: $"2026-05-05 {now}", store: store);
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        Managers.Join(Lava);
        Lava.CheckExpire();
        Lava.TryStart();
        return game;
    }

    static void Win(int levels)
    {
        for (var i = 0; i < levels; i++) Managers.Tell<IWinsWithLevel>(static manager => manager.OnLevelWon(3));
    }

    [Fact]
    public void Who_falls_at_the_last_stage_gets_nothing_and_has_to_wait()
    {
        using (Start("12:00"))
        {
            Lava.StartRun();
            Win(6);
            PlayerDataManager.Instance.LoseLevel();
            Lava.ApplyFailure();
            Assert.Equal((0, 100, 1800), (Lava.ClaimPrize(), Coins, Lava.GetCooldownSeconds()));
        }
        using (Start("12:29"))
        {
            Lava.StartRun();
            Win(1);
            Assert.Equal(7, Lava.Progress);                  // still the old run
        }
        using (Start("12:31"))
        {
            Lava.StartRun();
            Win(1);
            Assert.Equal(1, Lava.Progress);
        }
    }

    [Fact]
    public void Who_arrives_shares_the_coins_even_on_the_next_day()
    {
        using (Start("23:50"))
        {
            Lava.StartRun();
            Win(8);
            PlayerDataManager.Instance.LoseLevel();          // too late to fall
        }
        using var game = TestGame.Start(now: "2026-05-06 08:00", store: store);
        Assert.False(Lava.CheckExpire());
        var winners = Lava.GetRoundListA(LavaActivityManager.Stages - 1).Count;
        Assert.Equal((1000 + winners - 1) / winners, Lava.ClaimPrize());
        Assert.True(Lava.CheckExpire());
    }

    [Fact]
    public void All_others_fall_at_some_stage_or_arrive_and_stay_who_they_are()
    {
        LavaUserRecord[] before;
        using (Start("12:00"))
        {
            Lava.StartRun();
            before = [.. Lava.GetUsers()];
        }
        using var game = Start("13:00");
        var stages = Enumerable.Range(0, LavaActivityManager.Stages).ToArray();
        Assert.Equal(before, Lava.GetUsers());
        Assert.All(stages, static stage => Assert.Equal(0, Lava.GetRoundListA(stage)[0]));
        Assert.Equal(Enumerable.Range(0, 100), stages.SelectMany(Lava.GetRoundListB).Concat(Lava.GetRoundListA(stages[^1])).Order());
    }
}
