namespace Cubegrove.Game.Editor;

/// <summary>Lists the files of the open level: the level, and variants for players who have lost it several times.</summary>
public sealed class EditorDifficultyReviseWindow : ToolWindow
{
    const int MostFiles = 10;

    readonly EditorLevelElement[] mElements = Many<EditorLevelElement>(MostFiles);

    static int LevelId => LevelEditorBoard.Instance.Info.levelId;

    public EditorDifficultyReviseWindow() : base("难度修正")
    {
        Fill(
            Column(mElements).Gap(Small).Wide(),
            Grid(2, new ToolButton("ui/plus", "新建", OnCreateClick), new ToolButton("ui/save", "保存", OnSaveClick)));
        foreach (var element in mElements) (element.Chosen, element.Deleted) = (EditVariant, RefreshList);
    }

    protected override void OnShown() => RefreshList();

    public void RefreshList()
    {
        DifficultyReviseFile.Instance.ScanLevelFiles();
        var files = DifficultyReviseFile.Instance.GetLevelFiles(LevelId);
        foreach (var (row, element) in mElements.Index())
        {
            element.Active = row < files.Count;
            if (element.Active) element.Bind(files[row]);
        }
    }

    void OnCreateClick() => PanelHelper.ShowPanel<EditorDifficultyReviseAddOne>(window => window.SetOnClosed(RefreshList));

    void OnSaveClick()
    {
        Close();
        DifficultyReviseFile.Instance.SaveReviseText();
    }

    protected override void OnHidden() => LevelEditorWindow.Instance?.RefreshFields();

    void EditVariant(DifficultyReviseRecord file)
    {
        Close();
        DifficultyReviseFile.Instance.SaveReviseText();
        LevelEditorWindow.Instance?.Open(file.LevelId, file.Variant);
    }
}

/// <summary>One level file in the list. Variants can be renamed and deleted, the level itself can't.</summary>
public sealed class EditorLevelElement : Node
{
    readonly Text mTextLevelName = Text(size: Small).Left().Wide();
    readonly NumberField mInputField_Rename = new("ui/order", "改为", whenEmpty: null);
    readonly ToolButton mButtonDelete;
    DifficultyReviseRecord file = new(1, 0);

    internal Action<DifficultyReviseRecord>? Chosen;
    internal Action? Deleted;

    public EditorLevelElement()
    {
        const float field = 140, button = 100;
        Wide = true;
        Add(Plate(Cream, mTextLevelName, new Node { Width = field }.With(mInputField_Rename),
            new ToolButton("ui/pencil", "打开", () => Chosen?.Invoke(file), flat: true) { Wide = false, Width = button },
            new Node { Width = button }.With(mButtonDelete = new("ui/close", "删除", OnDeleteClick, flat: true))));
        mInputField_Rename.Edited += Rename;
    }

    public void Bind(DifficultyReviseRecord file)
    {
        this.file = file;
        mTextLevelName.Show($"{file.Name}.bytes");
        mInputField_Rename.Value = null;
        mInputField_Rename.Active = mButtonDelete.Active = file.Variant != 0;
    }

    /// <summary>
    /// Renames the file. Doesn't sort the list again, because the designer often ends the input by tapping another entry, which must not
    /// move away.
    /// </summary>
    void Rename(int losses)
    {
        mInputField_Rename.Value = null;
        if (losses > 0 && DifficultyReviseFile.Instance.Rename(file, losses)) Bind(file with { Variant = losses });
    }

    void OnDeleteClick()
    {
        DifficultyReviseFile.Instance.Delete(file);
        Deleted?.Invoke();
    }
}

/// <summary>Creates a variant of the open level for players who have lost it the given number of times.</summary>
public sealed class EditorDifficultyReviseAddOne : WindowBase
{
    readonly Text mTextCurrentID = Text(size: Large);
    readonly InputField mInputField_FailNum = Input("", 9);

    static int LevelId => LevelEditorBoard.Instance.Info.levelId;

    public EditorDifficultyReviseAddOne() => Fill(
        mTextCurrentID,
        NumberField.Named("ui/order", "失败次数", mInputField_FailNum),
        Buttons(new ToolButton("ui/plus", "新建", OnCreateClick)));

    protected override void OnShown()
    {
        mTextCurrentID.Show($"当前关卡：{LevelId}");
        mInputField_FailNum.Value = "";
    }

    void OnCreateClick()
    {
        if (!int.TryParse(mInputField_FailNum.Value, out var losses)) return;
        if (losses < 1) SimpleInfoTipWindow.ShowText("0 无效");
        else if (DifficultyReviseFile.Instance.Add(LevelId, losses)) Close();
    }
}
