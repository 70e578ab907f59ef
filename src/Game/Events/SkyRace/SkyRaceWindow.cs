using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Shows five planes on their way to the finish. Each won level brings a player's plane further.</summary>
public sealed partial class SkyRaceWindow : FlightWindow
{
    const int Racers = 5;

    protected override IReadOnlyList<FlyingElement> Lanes => mElementList;
    protected override Action Detail => () => PanelHelper.ShowPanel<SkyRacePlayWindow>(window => window.Setup(() => Close(PlayLevel.Open)));

    protected override string Describe(FlightState state) => state switch
    {
        FlightState.Won => "SkyRaceCompleteDesc",
        FlightState.Lost => "SkyRaceFailedDesc",
        FlightState.Ended => "SkyRaceOverDesc",
        _ => "SkyRaceRankDesc",
    };
}
