using Cubegrove.Game.Services;
namespace Cubegrove.Game.Backend;

/// <summary>Time of the servers. Prevents players from gaining an advantage by changing the clock of their device.</summary>
partial class VantrelHelper
{
    /// <summary>Allowed difference between the clocks of the device and of the server.</summary>
    static readonly TimeSpan Allowed = TimeSpan.FromMinutes(5);

    DateTime serverTime;
    /// <summary>True if the last check has found that the device's clock is wrong. False if no server has answered.</summary>
    bool isClockWrong;

    /// <summary>Value of <see cref="StartOfGame"/> when a server last confirmed the clock; null while a check is running or if it failed.</summary>
    DateTime? confirmedStart;

    /// <summary>
    /// Time at which the game began, calculated from the device's clock. It changes when the player sets the clock, when the device sleeps,
    /// and while the game is paused.
    /// </summary>
    static DateTime StartOfGame => Clock.UtcNow.AddSeconds(-Clock.Time);

    /// <summary>True if the last check has confirmed the device's clock, and the clock hasn't jumped since then.</summary>
    public bool IsTimeValid => confirmedStart is { } start && IsClockCorrect(StartOfGame, start);

    /// <summary>Returns the time that the server has sent last, or the minimum date.</summary>
    public DateTime GetServerTime() => serverTime;

    public void QueryServerTime()
    {
        serverTime = default;
        Ask(static servers => servers.QueryServerTime(), time => serverTime = FromServerTime(time), needsLogin: false);
    }

    /// <summary>
    /// Compares the device's clock with the server's. The callback receives true if the clock is right, and false if it is wrong
    /// or no server has answered.
    /// </summary>
    public void ValidateTime(Action<bool> onDone)
    {
        if (!MiscConfigManager.IsValidateTimeEnabled())
        {
            confirmedStart = StartOfGame;
            onDone(true);
            return;
        }
        confirmedStart = null;
        var isRight = false;
        isClockWrong = false;
        Ask(static servers => servers.QueryServerTime(), time =>
        {
            isRight = IsClockCorrect(Clock.UtcNow, FromServerTime(time));
            isClockWrong = !isRight;
            Log.InEditor($"验证时间，服务器:{FromServerTime(time)} 本地:{Clock.UtcNow} 成功:{isRight}");
        }, onDone: _ =>
        {
            confirmedStart = isRight ? StartOfGame : null;
            onDone(isRight);
        }, needsLogin: false);
    }

    /// <summary>Tells the player why the time is not confirmed: the device's clock is wrong, or no server has answered.</summary>
    public void TellWhyTimeIsInvalid() => SimpleInfoTipWindow.Tell(isClockWrong ? "WrongClock" : "NoInternetPop");

    /// <summary>Returns true if the device's clock is not more than five minutes behind, and less than five minutes ahead.</summary>
    public static bool IsClockCorrect(DateTime device, DateTime server) => device - server >= -Allowed && device - server < Allowed;

    /// <summary>
    /// Converts milliseconds since 1970 to a date. Times outside of the range of dates become the first or the last date.
    /// </summary>
    public static DateTime FromServerTime(long time)
    {
        var milliseconds = Math.Clamp(time, ToServerTime(DateTime.MinValue), ToServerTime(DateTime.MaxValue));
        return DateTime.UnixEpoch.AddMilliseconds(milliseconds);
    }

    static long ToServerTime(DateTime time) => (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond;
}
