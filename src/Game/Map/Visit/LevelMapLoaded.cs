using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Map;

/// <summary>Receives the player at every visit to the map: everything is brought up to date, the home screen opens, the servers hear what is new.</summary>
public sealed partial class LevelMapLoaded : Node
{
    public static LevelMapLoaded? Instance => RunningGame.Find<LevelMapLoaded>();

    protected override void OnStarted()
    {
        OnlineParamDebugManager.Instance.ApplyOverrides();
        CampaignConfigManager.Instance.LoadFromConfig();
        Managers.Tell<IPreparesForMap>(static manager => manager.PrepareForMap());
        PanelHelper.ShowPanel<PropCollectWindow>();
        PanelHelper.ShowPanel<MainGroupWindow>();
        AudioManager.Instance.PlayMusic(Festivals.Instance.HasOwnMusic ? "music_loading_new_year_2023" : "music_loading", loop: true);
        MapUpkeep.Run(MapUpkeep.Table);
        UserNetWorkManager.Instance.Store();
        PassTimeManager.Instance.Load();
        ReturnFromLevel();
        if (RunningGame.Current.IsInsideEditor || LevelFilePaths.IsEditorMode) CheckLevelFiles();
        TellServers();
    }

    /// <summary>Levels of a holiday belong to that event's own window: it opens instead of all others.</summary>
    void ReturnFromLevel()
    {
        var holiday = GamePlay.mLevelInfo is { } level ? IKeepsLevelStars.Of(level) : null;
        GamePlay.mLevelInfo = null;
        if (holiday != null) PanelHelper.ShowPanel(holiday.MapWindow); else Run(Visit());
    }

    /// <summary>For designers: reports lie beside the game then, and kinds of pieces that no level may hold are said at once.</summary>
    void CheckLevelFiles()
    {
        Attach(new CheckLevelFile());
        Attach(new CheckGuideFile());
        After(1, static () =>
        {
            if (CheckLevelFile.Instance?.GetForbiddenItemsText() is { Length: > 0 } report)
                PanelHelper.ShowPanel<InfoTipWindow>(window => window.Setup(InfoTipButtonMode.one_button, null, null, "", report, "Confirm", "Cancel"));
        });
    }
}
