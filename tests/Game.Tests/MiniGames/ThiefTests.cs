using System.Numerics;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.MiniGames;

public sealed class ThiefTests : IDisposable
{
    const int Start = 40, Hideout = 50;

    readonly MapGame game = new(Start);
    readonly CatchThiefManager thief = CatchThiefManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public ThiefTests()
    {
        ServiceSdkManager.Instance.Init();
        game.Game.Step(2);
        game.Game.Device.Answers["getCountry"] = "DE";       // the thief does not appear in the USA
        FeatureAndStrategyManager.Instance.Load();           // a new day without any play time
        FeatureAndStrategyManager.Instance.mUserInfo.TodayPlayTime.Value = 45;
        VisitMap();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Opens the map. The thief appears for players who have played long enough today.</summary>
    static void VisitMap()
    {
        Managers.Notify<IMapPreparation>(static manager => manager.PrepareForMap());
        MapUpkeep.Run(MapUpkeep.Table);
    }

    int Boosters => inventory.randomPosRocket + inventory.randomPosBomb + inventory.randomPosBall;

    /// <summary>Starts a new chase, after the pause between two chases, and reaches the level of the thief.</summary>
    void ReachThief()
    {
        game.Game.MoveClock(TimeSpan.FromMinutes(21));
        game.Reach(Start);
        thief.TryStart();
        game.Reach(Hideout);
    }

    CatchThiefEndWindow ShowCatch() => game.Game.Open<CatchThiefEndWindow>(steps: 90);

    [Fact]
    public void The_thief_runs_to_a_second_stop_and_is_caught_there()
    {
        thief.TryStart();
        Assert.Equal((Start, Start + 7, 30 * 60), (thief.ThiefLevel, thief.NextStop, thief.GetRemainingSeconds()));
        game.Reach(Start + 7);
        Assert.Equal((Hideout, false), (thief.NextStop, thief.IsThiefReachable));
        var boosters = Boosters;
        Assert.Equal(0, thief.GrantCatchReward().gold);

        game.Reach(Hideout);
        thief.GrantCatchReward();
        Assert.Equal(0, thief.GrantCatchReward().gold);

        Assert.Equal(
            (125, 6, boosters + 1, 1, null),
            (inventory.gold.Value, inventory.live.Value, Boosters, thief.Progress, thief.ThiefLevel));
    }

    [Fact]
    public void The_thief_disappears_after_half_an_hour()
    {
        thief.TryStart();
        game.Reach(Hideout);
        game.Game.SetClock(thief.EndTime);

        Assert.Equal((-1, 0), (thief.GetRemainingSeconds(), thief.GrantCatchReward().gold));
        VisitMap();
        Assert.Equal((false, 0), (thief.IsValid, thief.Progress));
    }

    /// <summary>Level of the player, minutes played today, and minutes since the last chase, which ended with a catch.</summary>
    [Theory]
    [InlineData(18, 45, 21, true)]
    [InlineData(17, 45, 21, false)]
    [InlineData(18, 10, 21, false)]
    [InlineData(18, 45, 19, false)]
    [InlineData(ProgressManager.LevelCount - 12, 45, 21, true)]
    [InlineData(ProgressManager.LevelCount - 11, 45, 21, false)]
    public void The_thief_appears_only_for_players_with_enough_levels_play_time_and_pause(
        int level, int minutesPlayed, int minutesSinceChase, bool appears)
    {
        ReachThief();
        thief.GrantCatchReward();
        game.Reach(level);
        FeatureAndStrategyManager.Instance.mUserInfo.TodayPlayTime.Value = minutesPlayed;
        VisitMap();
        game.Game.MoveClock(TimeSpan.FromMinutes(minutesSinceChase));
        thief.TryStart();

        Assert.Equal(appears, thief.IsValid);
    }

    [Fact]
    public void After_fifteen_catches_the_piggy_bank_opens_for_free()
    {
        game.ShowHome();
        PiggyBankManager.Instance.AddProgress(600);
        for (var times = 1; times < CatchThiefManager.CatchesForBank; times++)
        {
            ReachThief();
            thief.GrantCatchReward();
        }
        Assert.False(thief.HasReachedEnd);

        var closed = 0;
        foreach (var bankFlies in (bool[])[true, false])
        {
            ReachThief();
            var window = ShowCatch();
            Assert.Contains(window.Visible<Text>(), static text => text.Value == "15/15");
            window.SetOnClosed(() => closed++);
            window.OnEscape();
            window.OnEscape();
            game.Game.Step(20);
            Assert.Equal(bankFlies, game.Screen.All<PiggyBankCollectObject>().Any());
            game.Game.Step(120);
        }
        Assert.Equal((2, 16), (closed, thief.Progress));

        PanelHelper.ShowPanel<PiggyBankWindow>();
        game.Game.Step(60);
        var coins = inventory.gold.Value;
        var buttons = PanelHelper.GetPanel<PiggyBankWindow>()!.Visible<TextButton>();
        game.Game.Tap(buttons.Single(static button => button.Caption.Value == "Free"));
        Assert.Equal((coins + 600, 0, null), (inventory.gold.Value, thief.Progress, game.Game.Device.Sheet));
    }

    [Fact]
    public void A_new_run_of_the_thief_replaces_the_current_one()
    {
        var map = game.ShowMap();
        thief.TryStart();
        map.PlaceThief();
        var runner = game.Screen.All<ThiefWidget>().Single();
        Vector2 start = runner.Position, aside = start + new Vector2(60, 0), above = start + new Vector2(0, 60);
        List<string> ends = [];

        map.RunThief([start + new Vector2(-300, 0)], () => ends.Add("first"));
        game.Game.Step(60);
        Assert.Equal(start.X - 100, runner.Position.X, 5f);
        map.RunThief([aside, above], () => ends.Add("second"));
        game.Game.Step(30 + 48);
        Assert.InRange(Vector2.Distance(runner.Position, aside), 0, 5);
        game.Game.Step(60);

        Assert.Equal((above, "second"), (runner.Position, string.Join(' ', ends)));
    }
}
