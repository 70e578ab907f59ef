using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>
/// Sends events and properties of the player to the analytics on the phone. Before <see cref="MarkReady"/> is called, they are dropped.
/// </summary>
public static class AnalyticsSdkBridge
{
    sealed class State
    {
        public bool HostCallsEnabled = true, IsReady;
    }

    public const string HostClassName = $"{AppIdentity.Package}.OvalinSDK";

    static State Mine => RunningGame.Get<State>();

    public static bool HostCallsEnabled
    {
        get => Mine.HostCallsEnabled;
        set => Mine.HostCallsEnabled = value;
    }

    public static bool IsReady => Mine.IsReady;

    public static void MarkReady() => Mine.IsReady = true;

    public static void UserSet(JsonObject properties) => Send("UserSet", properties);
    /// <summary>Sets properties of the player that keep their first value.</summary>
    public static void UserSetOnce(JsonObject properties) => Send("UserSetOnce", properties);
    /// <summary>Adds to numeric properties of the player.</summary>
    public static void UserAdd(JsonObject properties) => Send("UserAdd", properties);

    /// <summary>Sends an event. Adds common properties, such as level and coins, that the caller has not set.</summary>
    public static void TrackEvent(string name, JsonObject properties)
    {
        if (!IsReady)
        {
            LogNotReady();
            return;
        }
        properties.TryAdd("current_level", PlayerFacts.ShownLevel);
        properties.TryAdd("current_gold", PlayerFacts.Gold);
        properties.TryAdd("current_start_times", AppOpenCountManager.Instance.GetOpenCount());
        properties.TryAdd("ab_test_value", NativeSdkBridge.GetAbTestConfigType() == 2 ? "B" : "A");
        Call("TrackEvent", name, JsonUtil.Serialize(properties));
    }

    static void Send(string method, JsonObject properties)
    {
        if (IsReady) Call(method, JsonUtil.Serialize(properties));
        else LogNotReady();
    }

    static void Call(string method, params object[] arguments)
    {
        Log.InEditor($"仅编辑器，ta 统计，{method} {string.Join(' ', arguments)}");
        var device = RunningGame.Provided<IHostDevice>();
        if (HostCallsEnabled && device.IsAttached) device.Call(HostClassName, method, arguments);
    }

    static void LogNotReady() => Log.InEditor("The analytics aren't ready yet: nothing is sent.");
}
