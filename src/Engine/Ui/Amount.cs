namespace Cubegrove.Engine.Ui;

/// <summary>
/// A number within a text that is shown with the thousands separators of the player's language: "1,000 coins". Numbers of levels
/// and years are passed as plain integers instead.
/// </summary>
public readonly record struct Amount(long Number) : IFormattable
{
    public string ToString(string? format, IFormatProvider? provider) =>
        Number.ToString("N0", provider ?? RunningGame.Current.Assets.Words.Numbers);
}
