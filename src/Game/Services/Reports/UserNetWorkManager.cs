namespace Cubegrove.Game.Services;

/// <summary>Saves the first network name that the phone reports, and sends it to analytics.</summary>
public sealed class UserNetWorkManager
{
    readonly Saved<string> network = new("_KeyNetWork_UserNetWorkManager");

    public static UserNetWorkManager Instance => RunningGame.Get<UserNetWorkManager>();

    public void Store()
    {
        if (network != "" || NativeSdkBridge.GetNetworkInfo() is not { Length: > 0 } name) return;
        network.Value = name;
        AnalyticsSdkBridge.UserSet(new() { ["network"] = name });
    }
}
