using Cubegrove.Game.App;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

/// <summary>Content of a guide file, which explains a level: a text, its position and the highlighted cells.</summary>
public sealed class GuideFileRecord
{
    public readonly GuideTextRecord texts = new();
    public int tipX, tipY = 270;
    public readonly List<GridPoint> litCells = [];
}

/// <summary>A text in all languages.</summary>
public sealed class GuideTextRecord
{
    readonly string[] texts = [.. Enum.GetValues<LanguageType>().Select(_ => "")];

    public string this[LanguageType language]
    {
        get => texts[(int)language];
        set => texts[(int)language] = value;
    }

    /// <summary>Returns the text in this language, or an empty string for an unknown language.</summary>
    public string GetText(LanguageType language) => Enum.IsDefined(language) ? this[language] : "";

    public void StripLineBreaks()
    {
        foreach (ref var text in texts.AsSpan()) text = text.Replace("\r", "").Replace("\n", "");
    }

    public bool HasEmptyText() => texts.Contains("");
}
