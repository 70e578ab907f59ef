using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

public enum VersionPopMode { NoPop, Pop_NoForcedUpdate, Pop_ForcedUpdate }

/// <summary>Checks whether there is a newer version, and whether this version is too old to be played.</summary>
public sealed class VersionCheckManager
{
    bool isUpdateShown;
    VersionPopMode mode;

    public static VersionCheckManager Instance => RunningGame.Get<VersionCheckManager>();

    public void Check()
    {
        static GlboalConfigData Value(string key) => OnlineConfigStore.Instance.GetValue(ConfigTableId.version, key);
        int newest = Value("version").AsInt(), oldest = Value("force_version").AsInt(), own = NativeSdkBridge.GetAppVersionCode();
        isUpdateShown = Value("main_check_update").AsBool() && (own < oldest || own < newest);
        if (isUpdateShown) mode = own < oldest ? VersionPopMode.Pop_ForcedUpdate : VersionPopMode.Pop_NoForcedUpdate;
    }

    public bool IsUpdateShown() => isUpdateShown;
    public VersionPopMode GetPopMode() => mode;
}
