using System.Globalization;
namespace Cubegrove.Game.App;

/// <summary>Times, in all the forms in which the game writes them.</summary>
partial class GameUtils
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>A countdown: 09:59 or 01:00:00.</summary>
    public static string FormatSeconds(int seconds)
    {
        if (seconds < 0) return "00:00";
        var minutes = string.Create(CultureInfo.InvariantCulture, $"{seconds / Minute % 60:00}:{seconds % Minute:00}");
        return seconds >= Hour ? string.Create(CultureInfo.InvariantCulture, $"{seconds / Hour:00}:{minutes}") : minutes;
    }

    /// <summary>What is left of an event: 2d 7h, 2d, and a countdown on its last day.</summary>
    public static string FormatDays(int seconds) =>
        seconds < Day ? FormatSeconds(seconds) : seconds % Day < Hour ? $"{seconds / Day}d" : $"{seconds / Day}d {seconds % Day / Hour}h";

    /// <summary>The same as a text of a window or entry, which says so when it is over.</summary>
    public static Text ShowTimeLeft(this Text text, int seconds) => seconds < 1 ? text.Say("Finished") : text.Show(FormatDays(seconds));

    /// <summary>Of treasures and holidays: above one day it always says the hours, 2d 0h.</summary>
    public static string FormatDaysAndHours(int seconds) => seconds <= Day ? FormatSeconds(seconds) : $"{seconds / Day}d {seconds % Day / Hour}h";

    /// <summary>How long ago something was written, in its two largest units: 45s ago, 1h 5s ago, 1d 1h.</summary>
    public static Text ShowAgo(this Text text, int seconds)
    {
        if (seconds >= Day) return text.Show(FormatDays(seconds));
        var (hours, rest) = (seconds / Hour, seconds % Hour);
        return text.Say("ago", $"{(hours > 0 ? $"{hours}h " : "")}{(rest >= Minute ? $"{rest / Minute}m" : $"{rest}s")}");
    }

    /// <summary>What is left of unlimited lives: 2d7h, and a countdown on the last day. Where there is room for it, to the second: 2d7h30m15s.</summary>
    public static string FormatLives(TimeSpan left, bool toTheSecond = false) => left.Days < 1
        ? FormatSeconds((int)left.TotalSeconds)
        : $"{left.Days}d{left.Hours}h{(toTheSecond ? $"{left.Minutes}m{left.Seconds}s" : "")}";

    /// <summary>How long unlimited lives last that are bought: 30m, 1.5h, 2d, and beyond a thousand days for ever.</summary>
    public static string FormatHours(float hours) => hours switch
    {
        < 1 => string.Create(CultureInfo.InvariantCulture, $"{hours * 60}m"),
        < 24 => string.Create(CultureInfo.InvariantCulture, $"{hours}h"),
        <= 24 * 1000 => string.Create(CultureInfo.InvariantCulture, $"{hours / 24}d"),
        _ => "∞",
    };

    /// <summary>How long a prize lasts, in its largest unit: 45m, 1h, 2d.</summary>
    public static string FormatMinutes(int minutes) => minutes switch { < 60 => $"{minutes}m", < 24 * 60 => $"{minutes / 60}h", _ => $"{minutes / 60 / 24}d" };

    /// <summary>How long a gift of unlimited lives lasts: 30m, 2H, 1D.</summary>
    public static string FormatGiftTime(int minutes) => minutes switch { < 60 => $"{minutes}m", < 24 * 60 => $"{minutes / 60}H", _ => $"{minutes / 60 / 24}D" };

    /// <summary>How long boosters are free that were bought: 60m, 72h.</summary>
    public static string FormatBoosterMinutes(int minutes) => minutes <= 60 ? $"{minutes}m" : $"{minutes / 60}h";

    /// <summary>In the two largest units: 60m, 1h30m, 2d3h.</summary>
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
