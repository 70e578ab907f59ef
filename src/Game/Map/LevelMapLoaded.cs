using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Map;

/// <summary>Brings everything up to date whenever the player comes to the map.</summary>
public sealed partial class LevelMapLoaded : Node
{
    public static LevelMapLoaded? Instance => RunningGame.Find<LevelMapLoaded>();

    protected override void OnStarted()
    {
        PanelHelper.ShowPanel<PropCollectWindow>();
        PanelHelper.ShowPanel<MainGroupWindow>();
    }
}
