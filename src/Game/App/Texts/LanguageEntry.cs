namespace Cubegrove.Game.App;

/// <summary>A row of the text table. Behind each text but the last stands the number of a font, which nobody uses.</summary>
public sealed record LanguageEntry(string key, IReadOnlyList<string> Cells)
{
    public string Text(LanguageType language) => Cells[1 + 2 * (int)language];
    public int Font(LanguageType language) => language == LanguageType.Korean ? -1 : LocalizationManager.ParseIntOrMinusOne(Cells[2 + 2 * (int)language]);
}
