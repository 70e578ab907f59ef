using Cubegrove.Game.Services;
namespace Cubegrove.Game.Backend;

/// <summary>The servers' clock. Who sets the own one forward wins nothing by it.</summary>
partial class VantrelHelper
{
    /// <summary>The device's clock may differ by so much from that of the servers.</summary>
    static readonly TimeSpan Allowed = TimeSpan.FromMinutes(5);

    DateTime serverTime;

    /// <summary>What the server has told last; the minimum date if it hasn't told anything.</summary>
    public DateTime GetServerTime() => serverTime;

    public void QueryServerTime()
    {
        serverTime = default;
        Ask(static servers => servers.QueryServerTime(), time => serverTime = FromServerTime(time), needsLogin: false);
    }

    /// <summary>Calls back when a server has said whether the device's clock is right.</summary>
    public void ValidateTime(Action<bool> answer)
    {
        if (!MiscConfigManager.IsValidateTimeEnabled())
        {
            answer(true);
            return;
        }
        var isRight = false;
        Ask(static servers => servers.QueryServerTime(), time =>
        {
            isRight = IsRight(Clock.UtcNow, FromServerTime(time));
            Log.InEditor($"验证时间，服务器:{FromServerTime(time)} 本地:{Clock.UtcNow} 成功:{isRight}");
        }, over: _ => answer(isRight), needsLogin: false);
    }

    /// <summary>The window is open at its end.</summary>
    public static bool IsRight(DateTime device, DateTime server) => device - server >= -Allowed && device - server < Allowed;

    /// <summary>A server may say anything: what lies before or after all dates is the first or the last one.</summary>
    public static DateTime FromServerTime(long time) => DateTime.UnixEpoch.AddMilliseconds(Math.Clamp(time, ToServerTime(DateTime.MinValue), ToServerTime(DateTime.MaxValue)));
    static long ToServerTime(DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
