using Cubegrove.Game.App.Look;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Server.Tests;

public sealed class RankingPageTests : ServerTestBase
{
    [Fact]
    public void Rankings_are_requested_at_most_every_half_minute_and_stay_visible_offline()
    {
        var halfMinute = TimeSpan.FromSeconds(31);           // of the wall clock: the game may be paused
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        VantrelHelper.Instance.Login();
        client.RunUntil(static () => VantrelHelper.Instance.HasLogin);
        UserNameManager.Instance.SetHasInputName(true);
        var page = new MainGroup_Ranking();
        client.Game.Screen.Add(page);

        page.Open();
        client.RunUntil(() => page.All<RankingRow>().Count(IsSeen) > 5);
        foreach (var tab in page.All<Tabs>().SelectMany(static tabs => tabs.Children.ToArray().Reverse()).ToArray())
        {
            client.Game.Tap(tab);
            client.Game.Step(60);
            Assert.True(page.All<RankingRow>().Count(IsSeen) > 5);
        }
        ComeBack();
        Assert.Equal(1, RequestCount());

        client.Game.MoveClock(halfMinute);
        ComeBack();
        client.RunUntil(() => RequestCount() == 2);

        client.IsOffline = true;
        client.Game.MoveClock(halfMinute);
        ComeBack();
        client.RunUntil(() => RequestCount() == 3);
        Assert.DoesNotContain(page.All<LoadingRotate>(), static mark => mark.Shown);
        Assert.True(page.All<RankingRow>().Count(IsSeen) > 5);

        int RequestCount() => client.RequestPaths.Count(static path => path.EndsWith("queryTopInfo"));
        static bool IsSeen(Node row) => row.Shown;

        void ComeBack()
        {
            page.Close();
            client.Game.Step(10);
            page.Open();
            client.Game.Step(10);
        }
    }
}
