namespace Cubegrove.Desktop.Tests;

public sealed class DoorbellTests
{
    [Fact]
    public void A_running_game_is_notified_of_every_further_start()
    {
        var folder = Guid.NewGuid().ToString();
        using var open = new Doorbell(folder);
        _ = open.Listen();

        for (var start = 0; start < 2; start++)
        {
            using var another = new Doorbell(folder);
            another.Ring();
            Assert.True(SpinWait.SpinUntil(open.HasRung, TimeSpan.FromSeconds(20)));
        }
    }
}
