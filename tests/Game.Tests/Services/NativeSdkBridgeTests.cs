namespace Cubegrove.Game.Tests.Services;

public sealed class NativeSdkBridgeTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Without_a_host_all_answers_are_empty()
    {
        game.Device.IsAttached = false;

        NativeSdkBridge.InitHost();
        Assert.Equal(("", 0), (NativeSdkBridge.GetCountry(), NativeSdkBridge.GetAbTestConfigType()));
        Assert.Equal(("", false), (NativeSdkBridge.GetIapJson(), NativeSdkBridge.HasLoginFacebook()));
        Assert.Matches("^[0-9a-f]{32}$", NativeSdkBridge.GetUserUniqueId());
        Assert.Empty(game.Device.Calls);
    }

    [Theory]
    [InlineData("12345", "given by the host")]
    [InlineData("123456", "123456")]
    public void A_saved_unique_id_is_kept_if_it_is_long_enough(string saved, string expected)
    {
        game.Device.Answers["getUniqueId"] = "given by the host";
        game.Running.Store.Set("UserUniqueID", saved);

        Assert.Equal((expected, expected), (NativeSdkBridge.GetUserUniqueId(), game.Running.Store.Get("UserUniqueID", "")));
    }

    [Theory]
    [InlineData("", "before", "before")]
    [InlineData("42|Anna|x", "42", "Anna")]
    [InlineData("42|", "42", "before")]
    public void GetFacebookInfo_splits_the_answer_into_id_and_name(string told, string id, string name)
    {
        game.Device.Answers["GetSelfFacebookInfo"] = told;
        string foundId = "before", foundName = "before";

        NativeSdkBridge.GetFacebookInfo(ref foundId, ref foundName);

        Assert.Equal((id, name), (foundId, foundName));
    }

    [Fact]
    public void A_new_test_group_is_in_all_reports_and_stays_after_a_restart()
    {
        AnalyticsSdkBridge.MarkReady();
        GameConfigTypeManager.Instance.SetConfigType(2);
        AnalyticsSdkBridge.TrackEvent("any", []);
        Assert.EndsWith("\"ab_test_value\":\"B\"}", game.Device.Calls[^1]);

        using var again = TestGame.Start(files: RunningGame.Provided<DataFolder>());
        GameConfigTypeManager.Instance.InitFromHost();
        Assert.Equal("B", GameConfigTypeManager.Instance.GetGroupName());
    }

    [Fact]
    public void Changes_of_the_player_are_sent_as_json()
    {
        game.Running.IsInsideEditor = true;

        NativeSdkBridge.SaveCloudUserProgress(12, 30, 31);
        NativeSdkBridge.SaveCloudLevelStars(5, 3, 1200);
        NativeSdkBridge.SaveCloudLifeTime("a \"b\" \\");

        Assert.Equal(
        [
            """{"UserProgress":12,"StarNumber":30,"StarCount":31}""",
            """{"Level_StarCount":{"Level_0005":"5,3,1200"}}""",
            """{"LifeTime":"a \"b\" \\"}""",
        ], game.Lines.Select(line => line["仅在编辑器输出，UpdateUser：".Length..]));
    }

    [Fact]
    public void A_message_that_fails_does_not_affect_the_next_one()
    {
        game.Device.Send("no such message");
        game.Device.Send("DontEnterFirstLv");
        Assert.True(GameInterfaceManager.Instance.EntersFirstLevel);

        game.Step();

        Assert.False(GameInterfaceManager.Instance.EntersFirstLevel);
        Assert.Contains("no such message", Assert.Single(game.Lines));
    }
}
