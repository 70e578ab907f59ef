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
        game.Game.Device.Answers["getCountry"] = "DE";       // in the USA he steals nothing
        FeatureAndStrategyManager.Instance.Load();           // a new day, in which nothing was played
        FeatureAndStrategyManager.Instance.mUserInfo.TodayPlayTime.Value = 45;
        ComeToMap();
    }

    public void Dispose() => game.Dispose();

    /// <summary>How somebody plays is looked at there; who plays long today meets the thief.</summary>
    static void ComeToMap()
    {
        Managers.Tell<IPreparesForMap>(static manager => manager.PrepareForMap());
        MapUpkeep.Run(MapUpkeep.Table);
    }

    int Boosters => inventory.randomPosRocket + inventory.randomPosBomb + inventory.randomPosBall;

    /// <summary>A chase in which the player wins all levels up to him. A new one may begin after a while.</summary>
    void RunDown()
    {
        game.Game.Sleep(TimeSpan.FromMinutes(21));
        game.Reach(Start);
        thief.TryStart();
        game.Reach(Hideout);
    }

    CatchThiefEndWindow ShowCatch()
    {
        return game.Game.Open<CatchThiefEndWindow>(steps: 90);
    }

    [Fact]
    public void He_waits_runs_on_and_is_caught_at_his_last_stop()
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

        Assert.Equal((125, 6, boosters + 1, 1, null), (inventory.gold.Value, inventory.live.Value, Boosters, thief.Progress, thief.ThiefLevel));
    }

    [Fact]
    public void After_half_an_hour_he_is_gone()
    {
        thief.TryStart();
        game.Reach(Hideout);
        game.Game.Sleep(thief.EndTime - Clock.Now);

        Assert.Equal((-1, 0), (thief.GetRemainingSeconds(), thief.GrantCatchReward().gold));
        ComeToMap();
        Assert.Equal((false, 0), (thief.IsValid, thief.Progress));
    }

    /// <summary>The player's level, minutes played today and minutes since the last chase, which ended with a catch.</summary>
    [Theory]
    [InlineData(18, 45, 21, true)]
    [InlineData(17, 45, 21, false)]
    [InlineData(18, 10, 21, false)]
    [InlineData(18, 45, 19, false)]
    [InlineData(ProgressManager.LevelCount - 12, 45, 21, true)]
    [InlineData(ProgressManager.LevelCount - 11, 45, 21, false)]
    public void He_comes_only_where_there_is_something_to_chase(int level, int played, int since, bool comes)
    {
        RunDown();
        thief.GrantCatchReward();
        game.Reach(level);
        FeatureAndStrategyManager.Instance.mUserInfo.TodayPlayTime.Value = played;
        ComeToMap();
        game.Game.Sleep(TimeSpan.FromMinutes(since));
        thief.TryStart();

        Assert.Equal(comes, thief.IsValid);
    }

    [Fact]
    public void Fifteen_catches_open_a_piggy_bank_for_nothing()
    {
        game.ShowHome();
        PiggyBankManager.Instance.AddProgress(600);
        for (var times = 1; times < CatchThiefManager.CatchesForBank; times++)
        {
            RunDown();
            thief.GrantCatchReward();
        }
        Assert.False(thief.HasReachedEnd);

        var closed = 0;
        foreach (var flies in (bool[])[true, false])
        {
            RunDown();
            var window = ShowCatch();
            Assert.Contains(window.Visible<Text>(), static text => text.Value == "15/15");
            window.SetOnClosed(() => closed++);
            window.OnEscape();
            window.OnEscape();
            game.Game.Step(20);
            Assert.Equal(flies, game.Screen.All<PiggyBankCollectObject>().Any());
            game.Game.Step(120);
        }
        Assert.Equal((2, 16), (closed, thief.Progress));

        PanelHelper.ShowPanel<PiggyBankWindow>();
        game.Game.Step(60);
        var coins = inventory.gold.Value;
        game.Game.Tap(PanelHelper.GetPanel<PiggyBankWindow>()!.Visible<TextButton>().Single(static button => button.Caption.Value == "Free"));
        Assert.Equal((coins + 600, 0, null), (inventory.gold.Value, thief.Progress, game.Game.Device.Sheet));
    }

    [Fact]
    public void A_new_way_begins_at_its_own_first_place()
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
