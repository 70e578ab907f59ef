using Cubegrove.Game.Board;
using Cubegrove.Game.Settings;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Editor;

/// <summary>
/// What the open level says when it begins, as players will see it: the board lies in the dark, what matters is lit, and Pip speaks. A tap
/// lights a cell, or lets it go dark. All variants of a level say the same.
/// </summary>
public sealed partial class EditorGuideWindow : WindowBase, ITappable
{
    GuideFileRecord guide = new();

    public override bool FeelsPointer => true;

    public static string FileName => $"zvqguide_{LevelEditorBoard.Instance.Info.levelId:0000}";
    public static string File => LevelFilePaths.GetFile(FileName, GamePlay.ResPath);

    protected override void OnCreated()
    {
        mInputField_X.Edited += x => PlaceTip(x, guide.tipY);
        mInputField_Y.Edited += y => PlaceTip(guide.tipX, y);
    }

    /// <summary>The other tools make room for what players will see.</summary>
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
        PlaceTip(guide.tipX, guide.tipY);
        ShowText();
    }

    protected override void OnHidden() => LevelEditorScene.Instance?.Dim(1, []);
    protected override void OnUpdate() => LevelEditorScene.Instance?.Dim(GuideWindow.Dark, guide.litCells);

    /// <summary>A level that says nothing yet, or whose file is damaged, begins with an empty guide.</summary>
    void LoadGuideFile()
    {
        guide = new();
        if (!System.IO.File.Exists(File))
        {
            SimpleInfoTipWindow.Say($"引导文件不存在：{FileName}");
            return;
        }
        var stored = System.IO.File.ReadAllBytes(File);
        var read = GuideFile.Read(stored);
        if (GuideFile.Write(read).AsSpan().SequenceEqual(stored)) guide = read;
        else SimpleInfoTipWindow.Say($"引导文件已损坏：{FileName}");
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
        if (LevelEditorScene.View?.PlaceAt(finger.Position) is not { } place || LevelEditorBoard.Instance.CellAt(place.x, place.y) is not { IsVisible: true }) return;
        PlayClick();
        ToggleLitCell(place);
    }

    public void ToggleLitCell(GridPoint cell)
    {
        if (!guide.litCells.Remove(cell)) guide.litCells.Add(cell);
    }

    void OnSaveClick()
    {
        if (!LevelFilePaths.Save($"{FileName}.bytes", () => GuideFile.Write(guide))) return;
        Active = false;
        SimpleInfoTipWindow.Say($"保存引导文件成功：{FileName}");
    }
}

/// <summary>The words of a guide in all languages.</summary>
public sealed class EditorGuideText : ToolWindow
{
    const int LongestText = 500;
    const float NameWidth = 110;

    readonly InputField[] mInputFields = [.. Enum.GetValues<LanguageType>().Select(static _ => new InputField("ui/well", Styles.Body(Normal), Text()) { Limit = LongestText, Pad = new(14, 8) })];
    GuideTextRecord texts = new();

    public EditorGuideText() : base("多语言文字")
    {
        Fill(Scroll([.. LanguageSwitchWindow.Names.Zip(mInputFields, static (name, field) => Row(new Node { Width = NameWidth }.With(Text(size: Small).Show(name)), field).Wide())]));
        Dress(Form.Page);
    }

    public void SetTexts(GuideTextRecord texts)
    {
        this.texts = texts;
        foreach (var (language, field) in mInputFields.Index()) field.Value = texts[(LanguageType)language];
    }

    /// <summary>They stay, also when some are missing.</summary>
    protected override void OnClose()
    {
        foreach (var (language, field) in mInputFields.Index()) texts[(LanguageType)language] = field.Value;
        texts.StripLineBreaks();
        if (texts.HasEmptyText()) SimpleInfoTipWindow.Say("提示：多语言文字未设置");
        base.OnClose();
    }
}
