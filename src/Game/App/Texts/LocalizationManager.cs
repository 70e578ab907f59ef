using System.Globalization;
using System.Numerics;
using Cubegrove.Engine.Lettering;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>
/// Chooses the player's language and finds texts. A <see cref="Engine.Ui.Text"/> that shows an entry of the text table doesn't need this
/// class: it follows the language by itself. Code that composes texts must listen to <see cref="LanguageChanged"/>.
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

    /// <summary>Sets the language that the player has chosen, or else that of the device.</summary>
    public void Init()
    {
        var saved = (LanguageType)chosen.Value;
        currentLanguage = Enum.IsDefined(saved) ? saved : LanguageOf(RunningGame.Provided<IHostDevice>().SystemLanguage);
    }

    /// <summary>Language for a language tag of the device. English if the game does not support it.</summary>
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

    /// <summary>Removes all listeners. Called when the scene changes.</summary>
    public void ClearListeners() => LanguageChanged = null;

    /// <summary>Returns a text in the player's language, or null for an unknown key, which is logged.</summary>
    public LocalizedText? GetText(string key)
    {
        if (key == "") return null;
        if (words.Find(key) is { } text) return new(text, GetFont());
        Log.Error($"找不到文字：{key}");
        return null;
    }

    public FontStyle GetFont() => IsNotEnglish() ? FontManager.Instance.mARIAL : FontManager.Instance.mPoet;

    /// <summary>Offset of texts in UI units, since the letters of the English font are slightly too low.</summary>
    public Vector2 GetTextOffset() => new(0, IsNotEnglish() ? 0 : 2.64f);

    public LanguageEntry? GetEntry(string key) => words.Row(key) is { } cells ? new(key, cells) : null;

    /// <summary>For developers: logs the texts that lack a required part, such as the placeholder for a number.</summary>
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
