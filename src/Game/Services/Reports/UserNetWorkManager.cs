namespace Cubegrove.Game.Services;

/// <summary>Saves the name of the player's network, which the host reports once.</summary>
public sealed class UserNetWorkManager
{
    readonly Saved<string> network = new("_KeyNetWork_UserNetWorkManager");

    public static UserNetWorkManager Instance => RunningGame.Get<UserNetWorkManager>();

    public void Store()
    {
        if (network != "" || NativeSdkBridge.GetNetworkInfo() is not { Length: > 0 } told) return;
        network.Value = told;
        AnalyticsSdkBridge.UserSet(new() { ["network"] = told });
    }
}
