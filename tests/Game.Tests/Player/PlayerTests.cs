using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Tests.Player;

public sealed class PlayerTests : IDisposable
{
    readonly TestGame game = TestGame.Start(now: "2023-09-10 12:00");

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_new_player_starts_with_some_of_everything()
    {
        Managers.Start();
        game.Step();

        var inventory = PlayerDataManager.Instance.inventory;
        Assert.Equal(
            (100, 5, 1, 1, 1),
            (inventory.gold, inventory.live, inventory.hammerNum, inventory.crossRocketNum, inventory.ferrisWheelNum));
        Assert.Equal((1, 1, 1, 33), (inventory.randomPosRocket, inventory.randomPosBomb, inventory.randomPosBall, inventory.rateTipLevel));
        Assert.Matches("^Player_[0-9a-z]{4}$", UserNameManager.Instance.UserName);
        Assert.InRange(UserPortraitManager.Instance.PortraitId, 0, 8);
        Assert.True(ProgressManager.Instance.levels[29].isGoldLevel);
    }

    [Fact]
    public void A_damaged_save_gives_no_negative_coins_and_no_more_than_three_stars()
    {
        game.Running.Store.Set("zvq_KeyGold", int.MinValue);
        game.Running.Store.Set("zvq_KeyGameProgress", $"{int.MaxValue},2,-7,1,");

        PlayerDataManager.Instance.inventory.gold.Value += 70;

        Assert.Equal(70, PlayerDataManager.Instance.inventory.gold);
        Assert.Equal(6, ProgressManager.Instance.GetTotalStars());
    }

    [Theory]
    [InlineData(0, 9)]
    [InlineData(9, 29)]
    [InlineData(28, 29)]
    [InlineData(29, 49)]
    [InlineData(19989, 0)]
    public void GetNextGoldLevel_returns_the_gold_level_after_the_last_opened_one(int opened, int next)
    {
        PlayerDataManager.Instance.inventory.hasGetProgressPrize.Value = opened;

        Assert.Equal(next, GoldLevelSchedule.Instance.GetNextGoldLevel());
    }

    [Fact]
    public void A_doubled_prize_has_twice_as_much_of_everything()
    {
        var prize = Goods.Of(1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13);
        Assert.Equal(Goods.Of(2, 4, 6, 8, 10, 12, 14, 16, 18, 20, 22, 24, 26), prize + prize);
    }

    [Fact]
    public void Each_booster_becomes_free_for_its_own_time()
    {
        var prize = Goods.Of(rocketMinutes: 1, bombMinutes: 2, colourBallMinutes: 3);
        PlayerDataManager.Instance.Grant(prize, ItemChangeReason.activity, CoinGainSource.activity);

        Assert.Equal([60, 120, 180], BoosterSlots.Kinds.Select(ReturnRewardManager.Instance.GetEntryValue));
    }

    [Fact]
    public void Time_of_free_boosters_adds_up()
    {
        var boosters = ReturnRewardManager.Instance;
        boosters.SetEntryValue(PrizeKind.prop_RandomPosBomb, 11);
        Assert.Equal(660, boosters.GetEntryValue(PrizeKind.prop_RandomPosBomb));

        game.Step(30 * 60);                                  // half a minute
        boosters.SetEntryValue(PrizeKind.prop_RandomPosBomb, 60);
        boosters.SetEntryValue(PrizeKind.gold, 60);

        Assert.Equal(70 * 60, boosters.GetEntryValue(PrizeKind.prop_RandomPosBomb));
        Assert.Equal((-1, -1), (boosters.GetEntryValue(PrizeKind.prop_RandomPosRocket), boosters.GetEntryValue(PrizeKind.gold)));
    }

    [Theory]
    [InlineData("Anna!·", 0, "Anna", false)]
    [InlineData("Anna!·", 1, "Anna!·", true)]
    [InlineData("[Anna]", 1, "Anna", false)]
    public void FilterNameChars_removes_characters_that_are_not_allowed(string typed, int mode, string kept, bool expected)
    {
        Assert.Equal(kept, UserNameManager.FilterNameChars(typed, out var unchanged, mode));
        Assert.Equal(expected, unchanged);
    }

    [Theory]
    [InlineData("s.H.i.t", true, false)]
    [InlineData("s..hit", false, false)]
    [InlineData("I was hit by a rocket", true, false)]
    [InlineData("Viel zu dick", true, false)]
    [InlineData("What a SHIT!", true, true)]
    [InlineData("Country Nazim", false, false)]
    [InlineData("Nazi 1", true, true)]
    public void Blocked_words_are_found_within_names_but_only_as_whole_words_in_texts(string text, bool isInName, bool isInText) =>
        Assert.Equal((isInName, isInText), (NameBlackList.Instance.Filter(text), NameBlackList.Instance.FilterText(text)));
}
