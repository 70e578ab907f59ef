using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Five players fly towards a finish: each won level brings them on, and the first three to arrive win prizes.</summary>
public sealed partial class SkyRaceWindow : FlightWindow
{
    const int Racers = 5;

    protected override IReadOnlyList<FlyingElement> Lanes => mElementList;
    protected override Action Detail => () => PanelHelper.ShowPanel<SkyRacePlayWindow>(window => window.Setup(() => Close(PlayLevel.Open)));

    protected override string Describe(FlightState state) => state switch
    {
        FlightState.Arrived => "SkyRaceCompleteDesc",
        FlightState.Lost => "SkyRaceFailedDesc",
        FlightState.Ended => "SkyRaceOverDesc",
        _ => "SkyRaceRankDesc",
    };
}
