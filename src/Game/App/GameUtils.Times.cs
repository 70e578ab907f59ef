using System.Globalization;
namespace Cubegrove.Game.App;

/// <summary>How times are written: nearly every place has a way of its own.</summary>
partial class GameUtils
{
    const int Hour = 60, Day = 24 * Hour;                    // in minutes
    const int HoursWithoutEnd = 24_000;

    /// <summary>A countdown: 09:59 or 01:00:00.</summary>
    public static string FormatSeconds(int seconds, bool forceHours = false)
    {
        if (seconds < 0) return "00:00";
        var minutes = string.Create(CultureInfo.InvariantCulture, $"{seconds / 60 % 60:00}:{seconds % 60:00}");
        return seconds >= 3600 || forceHours ? string.Create(CultureInfo.InvariantCulture, $"{seconds / 3600:00}:{minutes}") : minutes;
    }

    /// <summary>1d5h, and a countdown on the last day.</summary>
    public static string FormatDays(TimeSpan left) =>
        left.Days > 0 ? string.Create(CultureInfo.InvariantCulture, $"{left.Days}d{left.Hours}h") : FormatSeconds((int)left.TotalSeconds);

    /// <summary>1d5h10m9s, and a countdown on the last day.</summary>
    public static string FormatDaysExactly(TimeSpan left) => left.Days > 0
        ? string.Create(CultureInfo.InvariantCulture, $"{left.Days}d{left.Hours}h{left.Minutes}m{left.Seconds}s")
        : FormatSeconds((int)left.TotalSeconds);

    /// <summary>The two largest units: 1h30m or 2d3h.</summary>
    public static string FormatLargestUnits(int minutes)
    {
        return minutes switch
        {
            <= Hour => $"{minutes}m",
            <= Day => $"{minutes / Hour}h{Rest(minutes % Hour, "m")}",
            _ => $"{minutes / Day}d{Rest(minutes % Day / Hour, "h")}",
        };
        static string Rest(int count, string unit) => count > 0 ? $"{count}{unit}" : "";
    }

    /// <summary>60m or 2h.</summary>
    public static string FormatMinutes(int minutes) => minutes <= Hour ? $"{minutes}m" : $"{minutes / Hour}h";

    /// <summary>1.5h or 2d.</summary>
    public static string FormatHours(float hours) => hours switch
    {
        <= Day / Hour => string.Create(CultureInfo.InvariantCulture, $"{hours}h"),
        <= HoursWithoutEnd => string.Create(CultureInfo.InvariantCulture, $"{hours / (Day / Hour)}d"),
        _ => "∞",
    };
}
