using System.Globalization;
namespace Cubegrove.Game.App;

/// <summary>Text formats of times and durations.</summary>
partial class GameUtils
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>Formats a countdown: 09:59 or 01:00:00.</summary>
    public static string FormatSeconds(int seconds)
    {
        if (seconds < 0) return "00:00";
        var minutes = string.Create(CultureInfo.InvariantCulture, $"{seconds / Minute % 60:00}:{seconds % Minute:00}");
        return seconds >= Hour ? string.Create(CultureInfo.InvariantCulture, $"{seconds / Hour:00}:{minutes}") : minutes;
    }

    /// <summary>Formats the remaining time of an event: 2d 7h or 2d, and a countdown on the last day.</summary>
    public static string FormatTimeLeft(int seconds) =>
        seconds < Day ? FormatSeconds(seconds) : seconds % Day < Hour ? $"{seconds / Day}d" : $"{seconds / Day}d {seconds % Day / Hour}h";

    /// <summary>Shows the remaining time in the format of <see cref="FormatTimeLeft"/>, or "Finished" when it is over.</summary>
    public static Text ShowTimeLeft(this Text text, int seconds) =>
        seconds < 1 ? text.Localise("Finished") : text.Show(FormatTimeLeft(seconds));

    /// <summary>Formats the remaining time like <see cref="FormatTimeLeft"/>, but always with the hours: 2d 0h.</summary>
    public static string FormatTimeLeftWithHours(int seconds) =>
        seconds <= Day ? FormatSeconds(seconds) : $"{seconds / Day}d {seconds % Day / Hour}h";

    /// <summary>Shows how long ago something happened: 1h 5m ago; 1h 5s ago if there are no minutes; 1d 1h from a day on.</summary>
    public static Text ShowAgo(this Text text, int seconds)
    {
        if (seconds >= Day) return text.Show(FormatTimeLeft(seconds));
        var (hours, rest) = (seconds / Hour, seconds % Hour);
        return text.Localise("ago", $"{(hours > 0 ? $"{hours}h " : "")}{(rest >= Minute ? $"{rest / Minute}m" : $"{rest}s")}");
    }

    /// <summary>Formats the remaining time of unlimited lives: 2d7h (or 2d7h30m15s), and a countdown on the last day.</summary>
    public static string FormatLives(TimeSpan left, bool toTheSecond = false) => left.Days < 1
        ? FormatSeconds((int)left.TotalSeconds)
        : $"{left.Days}d{left.Hours}h{(toTheSecond ? $"{left.Minutes}m{left.Seconds}s" : "")}";

    /// <summary>Formats the duration of purchased unlimited lives: 30m, 1.5h, 2d, or ∞ above a thousand days.</summary>
    public static string FormatHours(float hours) => hours switch
    {
        < 1 => string.Create(CultureInfo.InvariantCulture, $"{hours * 60}m"),
        < 24 => string.Create(CultureInfo.InvariantCulture, $"{hours}h"),
        <= 24 * 1000 => string.Create(CultureInfo.InvariantCulture, $"{hours / 24}d"),
        _ => "∞",
    };

    /// <summary>Formats the duration of a prize in its largest unit: 45m, 1h, 2d.</summary>
    public static string FormatMinutes(int minutes) =>
        minutes switch { < 60 => $"{minutes}m", < 24 * 60 => $"{minutes / 60}h", _ => $"{minutes / 60 / 24}d" };

    /// <summary>Formats the duration of unlimited lives in a gift: 30m, 2H, 1D.</summary>
    public static string FormatGiftTime(int minutes) =>
        minutes switch { < 60 => $"{minutes}m", < 24 * 60 => $"{minutes / 60}H", _ => $"{minutes / 60 / 24}D" };

    /// <summary>Formats the duration of purchased free boosters: 60m, 72h.</summary>
    public static string FormatBoosterMinutes(int minutes) => minutes <= 60 ? $"{minutes}m" : $"{minutes / 60}h";

    /// <summary>Formats a duration in its two largest units: 60m, 1h30m, 2d3h.</summary>
    public static string FormatLargestUnits(int minutes)
    {
        return minutes switch
        {
            <= 60 => $"{minutes}m",
            <= 24 * 60 => $"{minutes / 60}h{Rest(minutes % 60, "m")}",
            _ => $"{minutes / 60 / 24}d{Rest(minutes / 60 % 24, "h")}",
        };

        static string Rest(int count, string unit) => count > 0 ? $"{count}{unit}" : "";
    }
}
