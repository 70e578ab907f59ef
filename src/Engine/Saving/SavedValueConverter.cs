using System.Globalization;
namespace Cubegrove.Engine.Saving;

/// <summary>
/// Converts values to the types that the store saves, and back: long, double and string. A bool is saved as 0 or 1, a date
/// as text.
/// </summary>
static class SavedValueConverter
{
    const string Date = "yyyy-MM-dd HH:mm:ss";

    public static object ToStore<T>(T value) where T : notnull => value switch
    {
        string text => text.Replace("\0", ""),               // a NUL character in a file counts as damage
        DateTime date => date.ToString(Date, CultureInfo.InvariantCulture),
        float or double => Convert.ToDouble(value, CultureInfo.InvariantCulture),
        _ => Convert.ToInt64(value, CultureInfo.InvariantCulture),
    };

    /// <summary>
    /// Returns a value of the store as a T. If it can't be converted, returns the default value, or DateTime.MinValue for a date.
    /// </summary>
    public static T FromStore<T>(object value, T defaultValue)
    {
        if (value is T same) return same;
        if (typeof(T) == typeof(DateTime)) return (T)(object)ReadDate(value as string);
        try { return (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture); }
        catch (Exception error) when (error is FormatException or InvalidCastException or OverflowException) { return defaultValue; }
    }

    /// <summary>Parses a date in any known format; DateTime.MinValue if that fails.</summary>
    static DateTime ReadDate(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : DateTime.MinValue;
}
