namespace Cubegrove.Game.Tests.Services;

public sealed class RemoteConfigTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly OnlineConfigStore store = OnlineConfigStore.Instance;

    public void Dispose() => game.Dispose();

    GlboalConfigData Read(params string[] path) => store.GetValue(ConfigTableId.ads_banner, path);

    [Theory]
    [InlineData("2.9", 3, "2.9", false)]
    [InlineData("2.5", 2, "2.5", false)]
    [InlineData("15", 15, "15", false)]
    [InlineData("1e99", int.MaxValue, "1E+99", false)]
    [InlineData("\"3\"", 0, "3", false)]
    [InlineData("1", 1, "1", false)]
    [InlineData("true", 0, "", true)]
    [InlineData("null", 0, "", false)]
    [InlineData("[1]", 0, "", false)]
    public void A_config_value_of_another_type_is_converted_or_empty(string json, int number, string text, bool yes)
    {
        store.Register(ConfigTableId.ads_banner, $$"""{"list":[{"value":{{json}}}]}""");

        var value = Read("list", "0", "value");

        Assert.Equal((number, text, yes), (value.AsInt(), value.AsString(), value.AsBool()));
        Assert.Equal(
            [GlboalConfigData.Empty, GlboalConfigData.Empty, GlboalConfigData.Empty],
            [Read("list", "1"), Read("list", "x"), Read("list", "0", "value", "deeper")]);
    }

    [Fact]
    public void Merging_combines_objects_replaces_arrays_and_removes_nothing()
    {
        store.Register(ConfigTableId.ads_banner, """{"a":{"x":1,"y":2},"b":[1,2],"c":3}""");
        store.Register(ConfigTableId.ads_banner, """{"c":9}""");

        store.MergeJson(ConfigTableId.ads_banner, """{"a":{"y":5},"b":[7],"c":null,"d":4}""");
        store.MergeJson(ConfigTableId.ads_banner, "[1]");

        Assert.Equal(
            """{"a":{"x":1,"y":5},"b":[7],"c":3,"d":4}""",
            JsonUtil.Serialize(new GlboalConfigData(store.GetValue(ConfigTableId.ads_banner, "a").Token!.Parent).Token!));
        Assert.StartsWith("Json 解析失败，msg:", Assert.Single(game.Lines));
    }

    [Fact]
    public void Local_overrides_come_before_remote_values_and_these_before_defaults()
    {
        game.Running.Store.Set("OnlineParamDebug_misc_config", """{"turn_table":1}""");
        game.Device.Services.RemoteValues["misc_config"] = """{"turn_table":2}""";
        game.Device.Services.RemoteValues["version"] = """{"force_version":3}""";
        int Version(string key) => store.GetValue(ConfigTableId.version, key).AsInt();

        OnlineParamDebugManager.Instance.LoadDefaults();
        OnlineParamDebugManager.Instance.ApplyOverrides();
        Assert.Equal((1, 157), (store.GetValue(ConfigTableId.misc_config, "turn_table").AsInt(), Version("force_version")));

        ServiceSdkManager.Instance.Init();
        game.Step(3);
        OnlineParamDebugManager.Instance.ApplyOverrides();

        Assert.Equal(
            (1, 3, 157),
            (store.GetValue(ConfigTableId.misc_config, "turn_table").AsInt(), Version("force_version"), Version("version")));
    }

    [Fact]
    public void An_override_changes_only_its_own_values_and_added_ones_stay_until_the_restart()
    {
        var tables = OnlineParamDebugManager.Instance;
        tables.LoadDefaults();
        (int, int, bool) Banner() => (Read("level").AsInt(), Read("more").AsInt(), Read("enable").Token != null);

        tables.SaveOverride(ConfigTableId.ads_banner, """{"level":3,"more":7}""");
        Assert.Equal((3, 7, true), Banner());
        tables.SaveOverride(ConfigTableId.ads_banner, "");
        Assert.Equal((30, 7, true), Banner());
        Assert.Equal("", tables.ListEntries()[0].OverrideText);
    }

    /// <summary>A mistake in a shipped table would go unnoticed, as a feature that never opens.</summary>
    [Fact]
    public void Every_shipped_config_table_can_be_read()
    {
        OnlineParamDebugManager.Instance.LoadDefaults();

        Assert.Equal(9, OnlineConfigStore.Tables.Count);
        Assert.All(OnlineConfigStore.Tables, table => Assert.NotNull(GameUtils.LoadPlatformResource("OnlineParam", $"{table}")));
        Assert.Empty(game.Lines);
    }

    [Theory]
    [InlineData(35, 20, 2)]                                  // fewer than 40 moves left, and the level ends in 0
    [InlineData(40, 25, -1)]                                 // exactly 40 moves left belong to the next rule
    [InlineData(35, 31, 0)]                                  // after the last level that is adjusted
    [InlineData(60, 20, 0)]                                  // a disabled rule
    public void ChangeFor_adjusts_the_moves_of_a_level_to_the_moves_left_in_earlier_ones(int movesLeft, int level, int expected)
    {
        PolicyRange range = new(4, 15,
        [
            new(20, true, 1, 30, [new("0123456789", 9)]),
            new(40, true, 1, 30, [new("13579", 1), new("02468", 2)]),
            new(60, true, 1, 30, [new("5", -1)]),
            new(80, false, 1, 30, [new("0", 5)]),
        ]);

        Assert.Equal(expected, range.ChangeFor(movesLeft, level));
    }
}
