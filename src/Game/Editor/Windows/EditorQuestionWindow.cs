namespace Cubegrove.Game.Editor;

/// <summary>Asks designers something before work is lost. If they close the window without an answer, nothing happens.</summary>
public sealed class EditorQuestionWindow : ToolWindow
{
    readonly Text mText = Text(size: Large);
    readonly Flow mAnswers = Row().Gap(Normal).Wide();

    public EditorQuestionWindow() : base("提示") => Fill(mText, mAnswers);

    /// <param name="name">Name of a file that has unsaved changes.</param>
    public static void AskToSave(string name, Action save, Action discard) =>
        Ask($"{name} 有未保存的修改", ("ui/save", "保存", save), ("ui/bin", "不保存", discard));

    public static void Ask(string question, params (string Icon, string Name, Action Act)[] answers) =>
        PanelHelper.ShowPanel<EditorQuestionWindow>(window => window.Show(question, answers));

    public void Show(string question, params ReadOnlySpan<(string Icon, string Name, Action Act)> answers)
    {
        mText.Show(question);
        mAnswers.Clear();
        foreach (var (icon, name, act) in answers) mAnswers.Add(CloseAnd(icon, name, act));
    }
}
