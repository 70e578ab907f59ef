namespace Cubegrove.Game.App;

/// <summary>Row of the text table. Each text but the last is followed by the number of a font, which is not used.</summary>
public sealed record LanguageEntry(string key, IReadOnlyList<string> Cells)
{
    public string Text(LanguageType language) => Cells[1 + 2 * (int)language];

    public int Font(LanguageType language) =>
        language == LanguageType.Korean ? -1 : LocalizationManager.ParseIntOrMinusOne(Cells[2 + 2 * (int)language]);
}
