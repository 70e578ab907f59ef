namespace Cubegrove.Game.Events;

/// <summary>Two weeks full of gold levels. They are over, and nothing begins them again; one that is still saved as running ends.</summary>
public sealed class GoldLevelActivityManager() : DatedEventManager(
    "veko_KeyIsValid_GoldLevelActivityManager", "veko_KeyEndTime_GoldLevelActivityManager", "veko_KeyOpenRecord_GoldLevelActivityManager",
    new EventDate("veko_GoldLevelActivity_ID_2021_6_28_to_7_11", new(new(2021, 6, 28), new(2021, 7, 11, 23, 59, 59))))
{
    protected override int FirstLevel => 30;
    protected override void Reset() { }
}

/// <summary>Whether players are told that they are coming.</summary>
public sealed class GoldLevelActivityNoticeManager() : DatedEventManager(
    "veko_KeyIsValid_GoldLevelActivityNoticeManager", "veko_KeyEndTime_GoldLevelActivityNoticeManager", "veko_KeyOpenRecord_GoldLevelActivityNoticeManager",
    new EventDate("veko_GoldLevelActivityNotice_2021_6_24_to_6_27", new(new(2021, 6, 24), new(2021, 6, 27, 23, 59, 59))))
{
    protected override int FirstLevel => 30;
    protected override void Reset() { }
}
