using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

public sealed class CupRaceWindow() : RaceWindow("CupTittle", CupRaceManager.Instance), IHidesCoins
{
    protected override Action Detail => () =>
        PanelHelper.ShowPanel<CupRaceDetailWindow>(window => window.Setup(() => Close(PlayLevel.Open)));
}
