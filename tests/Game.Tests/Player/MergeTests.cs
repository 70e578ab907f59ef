namespace Cubegrove.Game.Tests.Player;

/// <summary>Merging the saved player with copies from the host and from a server.</summary>
public sealed class MergeTests : IDisposable
{
    const string Sent = "仅在编辑器输出，UpdateUser：";

    readonly TestGame game = TestGame.Start();
    readonly PlayerDataManager player = PlayerDataManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public void Dispose() => game.Dispose();

    /// <summary>Gives the local player more coins but fewer rockets than the copies have.</summary>
    void Prepare()
    {
        (inventory.gold.Value, inventory.randomPosRocket.Value, inventory.ferrisWheelNum.Value) = (500, 2, 4);
        inventory.SetUserTotalCash(5);
        player.AddInfiniteLifeHours(1);
        game.Running.IsInsideEditor = true;
    }

    IEnumerable<string> Uploads => game.Lines.Where(line => line.StartsWith(Sent)).Select(line => line[Sent.Length..]);

    [Fact]
    public void Merging_the_copy_of_the_host_keeps_the_larger_values_and_uploads_local_ones()
    {
        Prepare();

        player.MergeServerProgress(300, 7, 1, 1, 1, 1, 4, hasRate: 1, removeAds: 0, collectStars: 12, level: 29);

        Assert.Equal((500, 7, 4, true), (inventory.gold, inventory.randomPosRocket, inventory.ferrisWheelNum, inventory.hasRate));
        Assert.Equal((12, 30, true), (inventory.collectStarNum, inventory.hasGetProgressPrize, inventory.IsAdsRemoved()));
        Assert.Equal(["""{"HasRemoveAds":1}""", """{"GoldCount":500}"""], Uploads.OrderDescending());
    }

    [Fact]
    public void Merging_the_copy_of_a_server_after_log_in_keeps_the_larger_values_without_upload()
    {
        Prepare();

        player.MergeCloudUserData(new()
        {
            Coin = 300, PreProp1 = 7, Prop3 = 2, Life = 8, CurLevel = 1_000_000, Life_Infinite = "9/11/2023 4:07:09 PM",
        });

        Assert.Equal((500, 7, 4, 8), (inventory.gold, inventory.randomPosRocket, inventory.ferrisWheelNum, inventory.live));
        // the level of the copy does not exist
        Assert.Equal((1, new DateTime(2023, 9, 11, 16, 7, 9)), (inventory.hasGetProgressPrize, player.GetInfiniteLifeEnd()));
        Assert.Empty(Uploads);
    }

    [Theory]
    [InlineData("9/11/2023 4:07:09 PM", "2023-09-11 16:07:09", null)]
    [InlineData("2023-09-10 12:30:00", "2023-09-10 13:00:00", "9/10/2023 1:00:00 PM")]
    [InlineData("", "2023-09-10 13:00:00", "9/10/2023 1:00:00 PM")]
    [InlineData("soon", "2023-09-10 13:00:00", "9/10/2023 1:00:00 PM")]
    public void The_later_end_of_unlimited_lives_is_kept(string copy, string end, string? sent)
    {
        Prepare();

        player.MergeInfiniteLifeEnd(copy);

        Assert.Equal(DateTime.Parse(end), player.GetInfiniteLifeEnd());
        Assert.Equal(sent == null ? [] : [$$"""{"LifeTime":"{{sent}}"}"""], Uploads);
    }
}
