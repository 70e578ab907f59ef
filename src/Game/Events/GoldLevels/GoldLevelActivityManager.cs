namespace Cubegrove.Game.Events;

/// <summary>
/// Event of 2021: two weeks of gold levels. It can't begin any more. The class only ends it for players in whose saved game it is still
/// running.
/// </summary>
public sealed class GoldLevelActivityManager() : DatedEventManager(
    "veko_KeyIsValid_GoldLevelActivityManager", "veko_KeyEndTime_GoldLevelActivityManager", "veko_KeyOpenRecord_GoldLevelActivityManager",
    new EventDate("veko_GoldLevelActivity_ID_2021_6_28_to_7_11", new(2021, 6, 28), new(2021, 7, 11)))
{
    protected override int FirstLevel => 30;
    protected override void Reset() { }
}
