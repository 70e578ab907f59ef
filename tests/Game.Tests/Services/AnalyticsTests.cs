using System.Text.Json.Nodes;
namespace Cubegrove.Game.Tests.Services;

public sealed class AnalyticsTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    void StartServices()
    {
        ServiceSdkManager.Instance.Init();
        game.Step();
        game.Device.Calls.Clear();
    }

    [Fact]
    public void Events_contain_player_properties_and_are_dropped_before_the_bridge_is_ready()
    {
        AnalyticsSdkBridge.TrackEvent("too early", []);
        AnalyticsSdkBridge.MarkReady();
        GamePlay.mLevelInfo = new() { index = 12 };
        var properties = new JsonObject { ["is_true_pay"] = true, ["current_gold"] = 7L, ["price"] = 1.99f, ["name"] = "Zoë \"Z\"" };

        AnalyticsSdkBridge.TrackEvent("pay", properties);
        AnalyticsSdkBridge.UserSet([]);

        Assert.Equal(
        [
            """TrackEvent pay {"is_true_pay":true,"current_gold":7,"price":""" +
                """1.99,"name":"Zoë \"Z\"","current_level":13,"current_start_times":0,"ab_test_value":"A"}""",
            "UserSet {}",
        ], game.Device.Calls.Where(call => !call.StartsWith("GetAb")));
        Assert.Equal("A", (string?)properties["ab_test_value"]);
    }

    [Theory]
    [InlineData("1_lv30_start_lv", true, true)]
    [InlineData("1_lv31_start_lv", false, false)]
    [InlineData("1_lv35_pass_lv", true, false)]
    [InlineData("2_2_Super_iap_imp", true, false)]
    [InlineData("2_2_Super_iap_pay_1999", true, true)]
    [InlineData("ttp8rq", false, false)]                     // an event id, not a name
    public void Attribution_events_are_sent_only_if_the_platform_has_an_id_for_them(string name, bool android, bool ios)
    {
        StartServices();
        foreach (var (isIos, known) in ((bool, bool)[])[(false, android), (true, ios)])
        {
            game.Device.IsIos = isIos;
            game.Device.Calls.Clear();

            AdjustEventTable.TrackEvent(name);

            if (!known) Assert.Empty(game.Device.Calls);
            else
            {
                Assert.Matches("^SetAdjustEvent [a-z0-9]{6}$", game.Device.Calls[0]);
                Assert.Equal($"LogEvent e_{name}", game.Device.Calls[1]);
            }
        }
    }

    /// <summary>A typing mistake in the table would go unnoticed, as an event that is never counted.</summary>
    [Fact]
    public void Every_attribution_event_has_a_unique_id()
    {
        var table = Path.Combine(TestGame.AssetFolder, "config", "AdjustEvents.tsv");
        string[][] rows = [.. File.ReadLines(table).Select(line => line.Split('\t'))];
        string[] ids = [.. rows.SelectMany(row => row[1..]).Where(id => id != "")];

        Assert.Equal((512, 512 + 171), (rows.DistinctBy(row => row[0]).Count(), ids.Distinct().Count()));
        Assert.All(ids, id => Assert.Matches("^[a-z0-9]{6}$", id));
    }

    [Fact]
    public void An_advert_without_a_unit_name_is_reported_with_its_format()
    {
        ServiceSdkManager.Instance.LogAdImpression("lost", "", "", "", "", 0);
        StartServices();

        ServiceSdkManager.Instance.LogAdImpression("simulated", "net", "Banner", "", "USD", .01);

        const string parameters = "ad_platform=simulated ad_source=net ad_format=Banner ad_unit_name=Banner currency=USD value=0.01";
        Assert.Equal([$"LogEvent ad_impression {parameters}", $"LogEvent custom_ad_impression {parameters}"], game.Device.Calls);
    }

    [Fact]
    public void Without_its_dependencies_the_service_is_not_used()
    {
        game.Device.Services.Dependencies = DependencyStatus.UnavailableMissing;
        StartServices();

        ServiceSdkManager.Instance.SetCrashKey("CrashKey_ShowUI", "ShopWindow");

        Assert.Empty(game.Device.Calls);
        Assert.Equal("", ServiceSdkManager.Instance.GetRemoteString("misc_config"));
        Assert.Contains("UnavailableMissing", game.Lines[0]);
    }
}
