using System.Globalization;
using System.Numerics;
using Cubegrove.Engine.Lettering;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>
/// Chooses the player's language. The texts are the engine's Words: a text that says a key follows the language by itself,
/// so only what puts texts together by hand asks here and listens to LanguageChanged.
/// </summary>
public sealed class LocalizationManager
{
    const int None = -1;

    readonly Words words = RunningGame.Current.Assets.Words;
    readonly Saved<int> chosen = new("zvq_KeyCurrentLanguageType", None);

    public static LocalizationManager Instance => RunningGame.Get<LocalizationManager>();

    public event Action? LanguageChanged;

    public LanguageType currentLanguage
    {
        get => (LanguageType)words.Chosen;
        set => words.Chosen = (int)value;
    }

    /// <summary>The player's choice, or else the device's language.</summary>
    public void Init() => currentLanguage = Enum.IsDefined((LanguageType)chosen.Value) ? (LanguageType)chosen.Value : LanguageOf(RunningGame.Provided<IHostDevice>().SystemLanguage);

    /// <summary>A language that the game does not speak becomes English.</summary>
    LanguageType LanguageOf(string code) => code.Split('-', '_', '.') switch
    {
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => LanguageType.ChineseTraditional,
        [var language, ..] => (LanguageType)Math.Max(0, words.Languages.ToList().IndexOf(language)),
        _ => LanguageType.English,
    };

    public LanguageType GetLanguage() => currentLanguage;
    public bool IsNotEnglish() => currentLanguage != LanguageType.English;

    public void SetLanguage(LanguageType language)
    {
        if (language == currentLanguage) return;
        currentLanguage = language;
        LanguageChanged?.Invoke();
        chosen.Value = (int)language;
        AnalyticsSdkBridge.UserSet(new() { ["language"] = $"{language}" });
    }

    /// <summary>A change of scene forgets all listeners.</summary>
    public void ClearListeners() => LanguageChanged = null;

    /// <summary>None for an unknown key: then the caller leaves what it showed.</summary>
    public LocalizedText? GetText(string key)
    {
        if (key == "") return null;
        if (words.Find(key) is { } text) return new(text, GetFont());
        Log.Error($"找不到文字：{key}");
        return null;
    }

    public Hand GetFont() => IsNotEnglish() ? FontManager.Instance.mARIAL : FontManager.Instance.mPoet;

    /// <summary>English letters stand a little low.</summary>
    public Vector2 GetTextOffset() => new(0, IsNotEnglish() ? 0 : 2.64f);

    public LanguageEntry? GetEntry(string key) => words.Row(key) is { } cells ? new(key, cells) : null;

    /// <summary>For developers: names the texts that don't mention what they must, a level or a number of moves.</summary>
    public void CheckKeysContain(IEnumerable<string> keys, string expected)
    {
        if (!RunningGame.Current.IsInsideEditor) return;
        foreach (var key in keys)
            if (GetEntry(key) is not { } entry) Log.Error($"找不到文字 ：{key}");
            else
                foreach (var language in Enum.GetValues<LanguageType>())
                    if (!entry.Text(language).Contains(expected)) Log.Error(key);
    }

    public static int ParseIntOrMinusOne(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : None;
}
