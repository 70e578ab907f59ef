using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

public sealed class CupRaceWindow() : RaceWindow("CupTittle", CupRaceManager.Instance)
{
    protected override void ShowDetail() => PanelHelper.ShowPanel<CupRaceDetailWindow>(window => window.Setup(() => Close(PlayLevel.Open)));
}
