namespace Cubegrove.Game.Events;

/// <summary>Runs on the days on which the two weeks of gold levels are announced.</summary>
public sealed class GoldLevelActivityNoticeManager() : NoticeManager(
    "GoldLevelActivityNoticeManager",
    new("veko_GoldLevelActivityNotice_2021_6_24_to_6_27", new(2021, 6, 24), new(2021, 6, 27)), prefix: "veko")
{
    protected override int FirstLevel => 30;
}

public sealed class GoldLevelIntroWindow() : NoticeWindow(
    "GoldLevelTitle", "GoldLevelDesc", "ui/coins-large", RunningGame.Get<GoldLevelActivityManager>().Days);
