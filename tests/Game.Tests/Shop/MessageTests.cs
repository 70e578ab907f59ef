using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Tests.Shop;

/// <summary>Messages of the host about the account of the player.</summary>
public sealed class MessageTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public void Dispose() => game.Dispose();

    static void Send(string message, string text = "") => GameInterfaceManager.Instance.Receive(message, text);

    [Fact]
    public void A_name_with_special_characters_is_sent_unchanged()
    {
        game.Device.Answers["GetSelfFacebookInfo"] = """42|A"B\""";
        var user = JsonNode.Parse(GameInterfaceManager.Instance.BuildUserRecord())!;
        var boosters = user["RandomProp1"]!.GetValue<int>() + 4 * user["GameProp3"]!.GetValue<int>();
        Assert.Equal(("""A"B\""", 100, 5), ((string?)user["FbName"], (int)user["GoldCount"]!, boosters));
    }

    [Fact]
    public void Values_from_the_host_replace_only_smaller_ones()
    {
        inventory.hammerNum.Value = 9;
        Send("UpdateCoins", "90");
        Send("UpdatePropsCount", "{3,0,1,4,2,1}");
        Send("UpdatePropsCount", "{7,7,7}");
        Assert.Equal(
            (100, 3, 1, 9, 2),
            (inventory.gold, inventory.randomPosRocket, inventory.randomPosBomb, inventory.hammerNum, inventory.crossRocketNum));

        Send("UpdateCoins", "250");
        Assert.Equal(250, inventory.gold);
    }

    [Theory]
    [InlineData("300|1|1|1|1|1|1|0|0|12|20|0||0,3,100;1,2,50;oops;11,1,10", 300, 12, 6)]
    [InlineData("300|1|1|1|1|1|1|0|0|99999|20|0||0,3,100", 300, 1, 3)]                   // impossible level
    [InlineData("300|1|1|1|1|1|1|0|0|12", 100, 12, 1)]       // only the level: the rest is missing
    [InlineData("300|1|1", 100, 0, 0)]
    public void RefreshProgress_restores_the_progress_saved_on_a_server(string text, int coins, int level, int stars)
    {
        Send("RefreshProgress", text);
        Assert.Equal(
            (coins, level, stars),
            (inventory.gold, ProgressManager.Instance.currentLevelIndex, ProgressManager.Instance.GetTotalStars()));
    }

    [Fact]
    public void After_log_in_larger_values_from_the_server_replace_those_on_the_device()
    {
        game.Screen.Add(new PanelHelper());
        GameInterfaceManager.RefreshProgress_Vantrel(
            new VantrelData { CurLevel = 30, TotalStarNum = 70, Coin = 900, Name = "Ada", PortraitId = 3 });

        var progress = ProgressManager.Instance;
        Assert.Equal((30, 70, 900), (progress.currentLevelIndex, progress.GetTotalStars(), inventory.gold));
        Assert.Equal(("Ada", 3), (UserNameManager.Instance.UserName, UserPortraitManager.Instance.PortraitId));
        Assert.Equal((30, 30), (GamePlay.mGameStatus.mapShownLevel, GamePlay.mGameStatus.mapTargetLevel));
        Assert.Equal(["RefreshUserDataWindow"], game.Windows);
    }

    [Theory]
    [InlineData("Ada", "Player_ab12", "Ada")]
    [InlineData("Ada", "Bea", "Bea")]
    [InlineData("Player_cd34", "Player_ab12", "Player_ab12")]
    public void After_log_in_only_a_generated_name_is_replaced_by_another_generated_one(string onDevice, string onServer, string expected)
    {
        UserNameManager.Instance.SetUserName(onDevice);
        GameInterfaceManager.RefreshProgress_Vantrel(new() { Name = onServer });
        Assert.Equal(expected, UserNameManager.Instance.UserName);
    }
}
