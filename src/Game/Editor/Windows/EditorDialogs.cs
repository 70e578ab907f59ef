using System.Globalization;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Base of plain dialogs that say yes or no. The editor's own fields have taken their place: nothing opens them.</summary>
public abstract class EditorDialog : ToolWindow
{
    const float Late = .3f;

    protected EditorDialog(string title, params ReadOnlySpan<Node> fields) : base(title)
    {
        Fill([.. fields, Grid(2, new ToolButton("ui/close", "取消", CloseLate), new ToolButton("ui/check", "确定", () =>
        {
            OnConfirm();
            CloseLate();
        }))]);
    }

    protected virtual void OnConfirm() { }

    void CloseLate() => After(Late, () => Close());

    protected static InputField Field() => new("ui/badge-cream", Styles.Body(Normal), Text()) { Wide = true };
}

/// <summary>Its buttons only close it: the main window opens levels.</summary>
public sealed class EditorLoadFileDialog() : EditorDialog("打开");

/// <summary>Its buttons only close it: the main window saves.</summary>
public sealed class EditorSaveFileDialog() : EditorDialog("保存");

/// <summary>Asks for a text.</summary>
public sealed class EditorInfoInputDialog : EditorDialog
{
    readonly InputField mInputField_Info;
    Action<string>? confirmed;

    public EditorInfoInputDialog() : this(Field()) { }
    EditorInfoInputDialog(InputField info) : base("信息", info) => mInputField_Info = info;

    public void SetCallback(Action<string> confirmed) => this.confirmed = confirmed;

    protected override void OnShown() => mInputField_Info.Value = "";

    protected override void OnConfirm() => confirmed?.Invoke(mInputField_Info.Value);
}

/// <summary>Goals, moves and drops as a level file writes them.</summary>
public sealed class EditorTargetInputDialog : EditorDialog
{
    readonly InputField mInputField_Target, mInputField_Count, mInputField_Drop;

    public EditorTargetInputDialog() : this(Field(), Field(), Field()) { }
    EditorTargetInputDialog(InputField goals, InputField moves, InputField drops) : base("目标", goals, moves, drops) =>
        (mInputField_Target, mInputField_Count, mInputField_Drop) = (goals, moves, drops);

    protected override void OnShown()
    {
        var level = LevelEditorBoard.Instance.ToLevel();
        (mInputField_Target.Value, mInputField_Count.Value, mInputField_Drop.Value) = (level.goalsText, level.moves.ToString(CultureInfo.InvariantCulture), level.dropText);
    }

    /// <summary>What can't be read changes nothing.</summary>
    protected override void OnConfirm()
    {
        var level = LevelFile.Read(LevelFile.Write(LevelEditorBoard.Instance.ToLevel()));        // the sheet is cleared before it shows a level
        (level.goalsText, level.dropText) = (mInputField_Target.Value, mInputField_Drop.Value);
        if (int.TryParse(mInputField_Count.Value, CultureInfo.InvariantCulture, out var moves)) level.moves = moves;
        try { LevelEditorBoard.Instance.Show(level); }
        catch (LevelException error) { SimpleInfoTipWindow.Say(error.Message); }
    }
}
