namespace Cubegrove.Desktop.Tests;

public sealed class SecondStartSignalTests
{
    [Fact]
    public void A_running_game_is_notified_of_every_further_start()
    {
        var folder = Guid.NewGuid().ToString();
        using var running = new SecondStartSignal(folder);
        _ = running.Listen();

        for (var start = 0; start < 2; start++)
        {
            using var another = new SecondStartSignal(folder);
            another.Send();
            Assert.True(SpinWait.SpinUntil(running.WasSent, TimeSpan.FromSeconds(20)));
        }
    }
}
