using System.Globalization;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Base of simple dialogs with "Cancel" and "OK". No window opens them, since the editor's main window has all input fields.
/// </summary>
public abstract class EditorDialog : ToolWindow
{
    /// <summary>Delay in seconds before a dialog closes.</summary>
    const float CloseDelay = .3f;

    protected EditorDialog(string title, params ReadOnlySpan<Node> fields) : base(title)
    {
        Fill([.. fields, Grid(2, new ToolButton("ui/close", "取消", CloseDelayed), new ToolButton("ui/check", "确定", () =>
        {
            OnConfirm();
            CloseDelayed();
        }))]);
    }

    protected virtual void OnConfirm() { }

    void CloseDelayed() => After(CloseDelay, () => Close());

    protected static InputField Field() => new("ui/badge-cream", Styles.Body(Normal), Text()) { Wide = true };
}

/// <summary>Dialog without a function: levels are opened from the main window.</summary>
public sealed class EditorLoadFileDialog() : EditorDialog("打开");

/// <summary>Dialog without a function: levels are saved from the main window.</summary>
public sealed class EditorSaveFileDialog() : EditorDialog("保存");

/// <summary>Dialog that asks for a text.</summary>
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

/// <summary>Dialog for the goals, moves and drops of the level, in the form in which a level file contains them.</summary>
public sealed class EditorTargetInputDialog : EditorDialog
{
    readonly InputField mInputField_Target, mInputField_Count, mInputField_Drop;

    public EditorTargetInputDialog() : this(Field(), Field(), Field()) { }
    EditorTargetInputDialog(InputField goals, InputField moves, InputField drops) : base("目标", goals, moves, drops) =>
        (mInputField_Target, mInputField_Count, mInputField_Drop) = (goals, moves, drops);

    protected override void OnShown()
    {
        var level = LevelEditorBoard.Instance.ToLevel();
        mInputField_Target.Value = level.goalsText;
        mInputField_Count.Value = level.moves.ToString(CultureInfo.InvariantCulture);
        mInputField_Drop.Value = level.dropText;
    }

    /// <summary>Applies the input. Invalid input changes nothing.</summary>
    protected override void OnConfirm()
    {
        // ToLevel returns the board's own cells, which Show clears, so a copy is needed
        var level = LevelFile.Read(LevelFile.Write(LevelEditorBoard.Instance.ToLevel()));
        (level.goalsText, level.dropText) = (mInputField_Target.Value, mInputField_Drop.Value);
        if (int.TryParse(mInputField_Count.Value, CultureInfo.InvariantCulture, out var moves)) level.moves = moves;
        try { LevelEditorBoard.Instance.Show(level); }
        catch (LevelException error) { SimpleInfoTipWindow.ShowText(error.Message); }
    }
}
