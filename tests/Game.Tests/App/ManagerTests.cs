namespace Cubegrove.Game.Tests.App;

public sealed class ManagerTests
{
    /// <summary>Only who stands in the table of managers is ever told. One that was left out there would never be missed.</summary>
    [Fact]
    public void Whoever_is_named_in_an_order_is_a_manager_of_the_game()
    {
        var popUps = LevelMapLoaded.Steps.OfType<PopUp>().Select(static step => step.Manager);
        var keptUp = MapUpkeep.Table.Concat(MapUpkeep.ByServerTime).Select(static row => row.Manager);

        Looking.AssertNone([.. Managers.Orders.Values.SelectMany(static names => names).Concat(keptUp).Concat(popUps).Except(Managers.Names)]);
    }

    sealed class CupRaceManager : IKeptUp;

    /// <summary>So that a test can play an event that is written already.</summary>
    [Fact]
    public void A_guest_takes_the_place_of_whoever_has_its_name()
    {
        using var game = TestGame.Start();
        var guest = new CupRaceManager();
        Managers.Join(guest);
        Assert.Same(guest, Managers.All<IKeptUp>().Single(static manager => manager.GetType().Name == nameof(CupRaceManager)));
        Assert.DoesNotContain(Managers.All<IPlaysInGroup>(), static manager => manager.GetType().Name == nameof(CupRaceManager));
    }
}
