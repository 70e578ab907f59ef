namespace Cubegrove.Game.Events;

/// <summary>Whether players are told that there will be two weeks full of gold levels.</summary>
public sealed class GoldLevelActivityNoticeManager() : NoticeManager(
    "GoldLevelActivityNoticeManager", new("veko_GoldLevelActivityNotice_2021_6_24_to_6_27", new(2021, 6, 24), new(2021, 6, 27)), prefix: "veko")
{
    protected override int FirstLevel => 30;
}

public sealed class GoldLevelIntroWindow() : NoticeWindow("GoldLevelTitle", "GoldLevelDesc", "ui/coins-4", RunningGame.Get<GoldLevelActivityManager>().Days);
