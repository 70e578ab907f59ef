namespace Cubegrove.Game.Tests.App;

public sealed class ManagerTests
{
    /// <summary>Managers that are missing from the table of managers would never be called, and nothing else would report it.</summary>
    [Fact]
    public void Every_manager_named_in_a_call_order_is_in_the_table_of_managers()
    {
        var popUps = LevelMapLoaded.Steps.OfType<PopUp>().Select(static step => step.Manager);
        var keptUp = MapUpkeep.Table.Concat(MapUpkeep.ByServerTime).Select(static row => row.Manager);

        var ordered = Managers.Orders.Values.SelectMany(static names => names);
        TestHelpers.AssertNone([.. ordered.Concat(keptUp).Concat(popUps).Except(Managers.Names)]);
    }

    /// <summary>Otherwise the event would never begin, or its window would never open, and nothing else would report it.</summary>
    [Fact]
    public void Every_event_and_every_reason_to_open_a_window_has_its_place_in_a_visit_to_the_map()
    {
        using var game = TestGame.Start();
        string[] past = ["GoldLevelActivityManager", "GoldLevelActivityNoticeManager"];       // can only end, when the game starts
        var events = Managers.All<EventManager>().Select(static manager => manager.GetType().Name);
        var keptUp = MapUpkeep.Table.Concat(MapUpkeep.ByServerTime).Select(static row => row.Manager);
        TestHelpers.AssertNone([.. events.Except(keptUp).Except(past)]);

        var reasons =
            from manager in Managers.All<IMapPopUpSource>()
            from popUp in manager.PopUps
            select $"{manager.GetType().Name}: {popUp.Name}";
        var steps = LevelMapLoaded.Steps.OfType<PopUp>().Select(static step => $"{step.Manager}: {step.Name ?? step.Window}");
        TestHelpers.AssertNone([.. reasons.Except(steps)]);
    }

    sealed class CupRaceManager : IScheduled;

    /// <summary>Lets a test replace an event that already exists.</summary>
    [Fact]
    public void An_added_manager_replaces_the_one_whose_class_has_the_same_name()
    {
        using var game = TestGame.Start();
        var added = new CupRaceManager();
        Managers.Add(added);
        Assert.Same(added, Managers.All<IScheduled>().Single(static manager => manager.GetType().Name == nameof(CupRaceManager)));
        Assert.DoesNotContain(Managers.All<IGroupEvent>(), static manager => manager.GetType().Name == nameof(CupRaceManager));
    }
}
