using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Settings;

/// <summary>Lets the player choose the language. All texts change at once, and the window stays open.</summary>
public sealed partial class LanguageSwitchWindow : WindowBase
{
    const int TapsForDebugging = 8;

    /// <summary>Name of each language in that language, in the order of <see cref="LanguageType"/>.</summary>
    public static readonly string[] Names =
        ["English", "中文简体", "中文繁體", "Français", "Deutsch", "Русский", "Italiano", "Español", "日本語", "한국어"];
    static readonly string[] EnglishNames =
        ["English", "Chinese", "Chinese (trad.)", "French", "German", "Russian", "Italian", "Spanish", "Japanese", "Korean"];

    int debugTapCount;

    protected override void OnCreated()
    {
        foreach (var (index, element) in mElementList.Index()) element.Init((LanguageType)index, Names[index], EnglishNames[index]);
        var ribbon = ButtonListener.Get(mRibbon, scaleOnPress: false);
        (ribbon.onClick, ribbon.CountsEveryClick) = (_ => OnDebugClick(), true);
    }

    protected override void OnShown() => Refresh();
    protected override void OnHidden() => debugTapCount = 0;

    protected override void Refresh()
    {
        foreach (var element in mElementList) element.Refresh();
    }

    /// <summary>Opens the debugging window after eight taps on the title ribbon. Inside the editor, one tap is enough.</summary>
    void OnDebugClick()
    {
        debugTapCount++;
        if (debugTapCount < TapsForDebugging && !RunningGame.Current.IsInsideEditor && !LevelFilePaths.IsEditorMode) return;
        debugTapCount = 0;
        PanelHelper.ShowPanel<DeveloperDebuggingWindow>();
    }
}

/// <summary>Language in the list. If no installed font can show the language, its name is English and dimmed.</summary>
public sealed partial class LanguageSwitchElement : Button
{
    const float DimmedAlpha = .6f;

    LanguageType language;

    static Assets Assets => RunningGame.Current.Assets;
    bool CanBeWritten => Assets.Typesetter.CanWrite(Assets.Words.Languages[(int)language]);

    public void Init(LanguageType language, string name, string englishName)
    {
        this.language = language;
        if (CanBeWritten) mText.Show(name).Language = Assets.Words.Languages[(int)language];
        else mText.Show(englishName);
        Alpha = CanBeWritten ? 1 : DimmedAlpha;
        Clicked += OnClick;
    }

    public void Refresh()
    {
        mSelect.Active = language == LocalizationManager.Instance.GetLanguage();
        Image = mSelect.Active ? "ui/plate-gold" : CanBeWritten ? "ui/plate-cream" : "ui/plate-grey";
    }

    void OnClick()
    {
        PlayClick();
        if (CanBeWritten) LocalizationManager.Instance.SetLanguage(language); else SimpleInfoTipWindow.Tell("LanguageNeedsFont");
    }
}
