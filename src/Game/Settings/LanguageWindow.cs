namespace Cubegrove.Game.Settings;

/// <summary>Ten languages, each by its own name. A tap changes every text at once; the window stays open.</summary>
public sealed partial class LanguageWindow : WindowBase
{
    static readonly (string Code, string Name)[] Languages =
    [
        ("en", "English"), ("zh", "中文简体"), ("zh-Hant", "中文繁體"), ("fr", "Français"), ("de", "Deutsch"),
        ("ru", "Русский"), ("it", "Italiano"), ("es", "Español"), ("ja", "日本語"), ("ko", "한국어"),
    ];

    public event Action<string>? Chosen;

    public void Show(string current)
    {
        for (var i = 0; i < Languages.Length; i++) mElementList[i].Show(Languages[i].Code, Languages[i].Name, Languages[i].Code == current);
    }

    protected override void OnCreated()
    {
        foreach (var element in mElementList)
            element.Clicked += () =>
            {
                Show(element.Code);
                Chosen?.Invoke(element.Code);
            };
    }
}

/// <summary>One language, in its own letters.</summary>
public sealed partial class LanguageElement : Button
{
    public string Code { get; private set; } = "";

    public void Show(string code, string name, bool selected)
    {
        mText.Show(name).Language = Code = code;
        (mSelect.Active, Image) = (selected, selected ? "ui/plate-gold" : "ui/plate-cream");
    }
}
