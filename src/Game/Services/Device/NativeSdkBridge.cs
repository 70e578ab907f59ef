namespace Cubegrove.Game.Services;

/// <summary>All calls of the game to the phone. Without a phone they do nothing and return empty values.</summary>
public static partial class NativeSdkBridge
{
    sealed class State
    {
        public bool HostCallsEnabled = true, BannerAllowed, IsBannerShown;
        public int AdSdkReadyState = -1;
        public readonly HashSet<object> BannerHolders = [];
    }

    public const string HostClassName = $"{AppIdentity.Package}.FernixAdSDK";

    static State Mine => RunningGame.Get<State>();
    static IHostDevice Device => RunningGame.Provided<IHostDevice>();
    static bool CanCall => HostCallsEnabled && Device.IsAttached;

    public static bool HostCallsEnabled
    {
        get => Mine.HostCallsEnabled;
        set => Mine.HostCallsEnabled = value;
    }

    static void CallStatic(string method, params object[] arguments)
    {
        if (CanCall) Device.Call(HostClassName, method, arguments);
    }

    static string CallStaticString(string method, params object[] arguments) =>
        CanCall ? Device.CallText(HostClassName, method, arguments) : "";

    static int CallStaticInt(string method, params object[] arguments) => CanCall ? Device.CallInt(HostClassName, method, arguments) : 0;
}
