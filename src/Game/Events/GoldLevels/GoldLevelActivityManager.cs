namespace Cubegrove.Game.Events;

/// <summary>Two weeks full of gold levels. They are over, and nothing begins them again; one that is still saved as running ends.</summary>
public sealed class GoldLevelActivityManager() : DatedEventManager(
    "veko_KeyIsValid_GoldLevelActivityManager", "veko_KeyEndTime_GoldLevelActivityManager", "veko_KeyOpenRecord_GoldLevelActivityManager",
    new EventDate("veko_GoldLevelActivity_ID_2021_6_28_to_7_11", new(2021, 6, 28), new(2021, 7, 11)))
{
    protected override int FirstLevel => 30;
    protected override void Reset() { }
}
