namespace Cubegrove.Engine.Ui;

/// <summary>
/// A number that a text shows with thousands separators of the player's language. Not meant for level numbers and years.
/// </summary>
public readonly record struct Amount(long Number) : IFormattable
{
    public string ToString(string? format, IFormatProvider? provider) => Number.ToString("N0", provider);
}
