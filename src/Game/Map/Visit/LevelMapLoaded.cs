using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Map;

/// <summary>Runs at every visit to the map: updates events, opens the home screen and its pop-ups, and contacts the servers.</summary>
public sealed partial class LevelMapLoaded : Node
{
    public static LevelMapLoaded? Instance => RunningGame.Find<LevelMapLoaded>();

    protected override void OnStarted()
    {
        OnlineParamDebugManager.Instance.ApplyOverrides();
        CampaignConfigManager.Instance.LoadFromConfig();
        Managers.Notify<IMapPreparation>(static manager => manager.PrepareForMap());
        PanelHelper.ShowPanel<PropCollectWindow>();
        PanelHelper.ShowPanel<MainGroupWindow>();
        AudioManager.Instance.PlayMusic(Festivals.Instance.HasOwnMusic ? "music_loading_new_year_2023" : "music_loading", loop: true);
        MapUpkeep.Run(MapUpkeep.Table);
        UserNetWorkManager.Instance.Store();
        PassTimeManager.Instance.Load();
        ReturnFromLevel();
        if (RunningGame.Current.IsInsideEditor || LevelFilePaths.IsEditorMode) CheckLevelFiles();
        SyncWithServers();
    }

    /// <summary>Runs the steps of the visit. After a level of an event, only the map window of this event opens instead.</summary>
    void ReturnFromLevel()
    {
        var levelEvent = GamePlay.mLevelInfo is { } level ? IEventWithLevels.Of(level) : null;
        GamePlay.mLevelInfo = null;
        if (levelEvent != null) PanelHelper.ShowPanel(levelEvent.MapWindow); else Run(Visit());
    }

    /// <summary>
    /// Checks all level files for the level designers. Writes the results to files, and shows a message if a level contains forbidden kinds
    /// of pieces.
    /// </summary>
    void CheckLevelFiles()
    {
        Attach(new CheckLevelFile());
        Attach(new CheckGuideFile());
        After(1, static () =>
        {
            if (CheckLevelFile.Instance?.GetForbiddenItemsText() is not { Length: > 0 } report) return;
            PanelHelper.ShowPanel<InfoTipWindow>(window =>
                window.Setup(InfoTipButtonMode.one_button, null, null, "", report, "Confirm", "Cancel"));
        });
    }
}
