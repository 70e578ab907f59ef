namespace Cubegrove.Game.Services;

/// <summary>Descriptions of the statistics and strategies for the debugging window and the log.</summary>
partial class FeatureAndStrategyManager
{
    public string DescribeUserInfo()
    {
        var user = mUserInfo;
        (string Label, object Value)[] lines =
        [
            ("仅在编辑器上输出，", ""),
            ("上一次开启 app 的时间：", newDay.Last), ("连续开启次数：", user.SeriesOpenNum),
            ("累计开启次数：", user.TotalOpenNum), ("登录总数：", user.LogInTotalNum),
            ("通关次数：", user.PassLvTotalNum), ("今日通关次数：", user.PassLvToday),
            ("游戏时长总计：", $"{user.TotalPlayTime}分钟"), ("今日游戏时长：", $"{user.TodayPlayTime}分钟"),
            ("插屏总数：", user.ChaPingTotalNum), ("看视频总数：", user.VideoTotalNum), ("付费次数：", user.PayCount), ("付费总金额：", PlayerFacts.PaidTotal),
            ("获取金币总数：", user.GetGoldTotalNum), ("使用金币总数：", user.UseGoldTotalNum),
            ("连胜次数：", user.SeriesWinNum), ("连败次数：", user.SeriesFailNum),
            ("A B Test：", StrategyUserStats.AbTestGroup), ("当前关卡：", PlayerFacts.CurrentLevelIndex), ("心流：", user.FlowValue),
        ];
        return string.Concat(lines.Select(static line => $"{line.Label}{line.Value}\r\n")) + "\r\n";
    }

    /// <summary>Lists the groups to which the player belongs, the strategies for them, and the resulting difficulty.</summary>
    public string DescribeMatches()
    {
        var features = List(templates.MatchFeatures(mUserInfo));
        var matched = List(templates.MatchStrategies(mUserInfo).Select(static template => template.id));
        var active = List(activeStrategies.Select(static strategy => (int)strategy));
        return $"{features}\r\n\r\n用户标签：{matched}\r\n当前策略：{active}\r\n当前动态难度策略：{difficultyId}\r\n降难间隔：{difficultyInterval}\r\n";
    }

    static string List(IEnumerable<int> ids) => string.Concat(ids.Select(static id => $"{id},"));

    public string DescribeFeatures() => Lines(templates.Features);
    public string DescribeStrategies() => Lines(templates.Strategies);

    /// <summary>Returns one record per line as JSON, with spaces after commas so that long lines can wrap.</summary>
    static string Lines<T>(IEnumerable<T> records) =>
        string.Concat(records.Select(static record => $"{JsonUtil.Serialize(record).Replace(",", ", ")}\r\n"));
}
