using Cubegrove.Game.Board;
using Cubegrove.Game.Settings;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Edits the hint that players see at the beginning of the open level: its text and the highlighted cells. A tap on a cell highlights it
/// or removes the highlight. All variants of a level share one guide.
/// </summary>
public sealed partial class EditorGuideWindow : WindowBase, ITappable
{
    GuideFileRecord guide = new();
    byte[] stored = [];                                      // the guide as it was opened

    public override bool ReceivesPointer => true;

    public static string FileName => $"zvqguide_{LevelEditorBoard.Instance.Info.levelId:0000}";
    public static string File => LevelFilePaths.GetFile(FileName, GamePlay.ResPath);

    protected override void OnCreated()
    {
        mInputField_X.Edited += x => PlaceTip(x, guide.tipY);
        mInputField_Y.Edited += y => PlaceTip(guide.tipX, y);
    }

    /// <summary>Hides the other windows of the editor while this one is open.</summary>
    protected override void OnShown()
    {
        PanelHelper.HidePanel<LevelEditorWindow>();
        PanelHelper.HidePanel<CardSelectWindow>();
        SetOnClosed(static () =>
        {
            PanelHelper.ShowPanel<CardSelectWindow>();
            PanelHelper.ShowPanel<LevelEditorWindow>();
        });
        LoadGuideFile();
        stored = GuideFile.Write(guide);
        PlaceTip(guide.tipX, guide.tipY);
        ShowText();
    }

    protected override void OnHidden() => LevelEditorScene.Instance?.Dim(1, []);
    protected override void OnUpdate() => LevelEditorScene.Instance?.Dim(GuideWindow.Dark, guide.litCells);

    /// <summary>Loads the guide of the level. Starts with an empty guide if there is none, or if its file is damaged.</summary>
    void LoadGuideFile()
    {
        guide = new();
        if (!System.IO.File.Exists(File))
        {
            SimpleInfoTipWindow.ShowText($"引导文件不存在：{FileName}");
            return;
        }
        var bytes = System.IO.File.ReadAllBytes(File);
        var read = GuideFile.Read(bytes);
        if (GuideFile.Write(read).AsSpan().SequenceEqual(bytes)) guide = read;
        else SimpleInfoTipWindow.ShowText($"引导文件已损坏：{FileName}");
    }

    void PlaceTip(int x, int y)
    {
        (guide.tipX, guide.tipY, mTextBG.Position) = (x, y, new(x, y));
        (mInputField_X.Value, mInputField_Y.Value) = (x, y);
    }

    void ShowText() => mText.Show(guide.texts[LocalizationManager.Instance.currentLanguage]);

    void OnTextClick() => PanelHelper.ShowPanel<EditorGuideText>(window =>
    {
        window.SetTexts(guide.texts);
        window.SetOnClosed(ShowText);
    });

    void ITappable.OnClick(Finger finger)
    {
        if (LevelEditorScene.View?.PlaceAt(finger.Position) is not { } place) return;
        if (LevelEditorBoard.Instance.CellAt(place.x, place.y) is not { IsVisible: true }) return;
        PlayClick();
        ToggleLitCell(place);
    }

    public void ToggleLitCell(GridPoint cell)
    {
        if (!guide.litCells.Remove(cell)) guide.litCells.Add(cell);
    }

    public bool HasUnsavedChanges => Active && !GuideFile.Write(guide).AsSpan().SequenceEqual(stored);

    protected override void OnClose()
    {
        PlayClick();
        Leave();
    }

    /// <summary>Closes the window. If the guide has unsaved changes, asks first whether to save them.</summary>
    /// <param name="then">Called when the window is closed.</param>
    public void Leave(Action? then = null)
    {
        if (HasUnsavedChanges) EditorQuestionWindow.AskToSave(FileName, () => Save(then), () => Close(then));
        else Close(then);
    }

    /// <summary>Saves the guide and closes the window.</summary>
    void Save(Action? then = null)
    {
        if (!LevelFilePaths.Save($"{FileName}.bytes", () => GuideFile.Write(guide))) return;
        Active = false;
        SimpleInfoTipWindow.ShowText($"保存引导文件成功：{FileName}");
        then?.Invoke();
    }
}

/// <summary>Edits the text of a guide in all languages.</summary>
public sealed class EditorGuideText : ToolWindow
{
    const int LongestText = 500;
    const float NameWidth = 110;

    readonly InputField[] mInputFields = [.. Enum.GetValues<LanguageType>().Select(static _ => Field())];
    GuideTextRecord texts = new();

    public EditorGuideText() : base("多语言文字")
    {
        Fill(Scroll([.. LanguageSwitchWindow.Names.Zip(mInputFields, Named)]));
        BuildAs(Form.Page);
        foreach (var (language, field) in mInputFields.Index()) field.Changed += text => texts[(LanguageType)language] = text;
    }

    static InputField Field() => new("ui/well", Styles.Body(Normal), Text()) { Limit = LongestText, Pad = new(14, 8) };

    static Node Named(string language, InputField field) =>
        Row(new Node { Width = NameWidth }.With(Text(size: Small).Show(language)), field).Wide();

    public void SetTexts(GuideTextRecord texts)
    {
        this.texts = texts;
        foreach (var (language, field) in mInputFields.Index()) field.Value = texts[(LanguageType)language];
    }

    /// <summary>Warns if a language has no text.</summary>
    protected override void OnClose()
    {
        texts.StripLineBreaks();
        if (texts.HasEmptyText()) SimpleInfoTipWindow.ShowText("提示：多语言文字未设置");
        base.OnClose();
    }
}
