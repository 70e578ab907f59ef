namespace Cubegrove.Engine.Ui;

/// <summary>A number within a text whose thousands stand apart, as the player's language writes them. A level or a year is none.</summary>
public readonly record struct Amount(long Number) : IFormattable
{
    public string ToString(string? format, IFormatProvider? provider) => Number.ToString("N0", provider);
}
