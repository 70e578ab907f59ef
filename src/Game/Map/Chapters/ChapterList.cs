using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>List of all chapters. At most one chapter is open; its levels are listed below it.</summary>
public sealed class ChapterList : Node
{
    const int LinesOfLevels = ChapterRecord.Levels / ChapterLine.PerLine;

    readonly UIWarpContent<ChapterLine> mScrollRect = List<ChapterLine>();
    /// <summary>Chapter whose levels are listed. Null while all chapters are closed.</summary>
    ChapterRecord? open = ChapterRecord.Current;

    public Scroll Scroll => mScrollRect;

    public ChapterList()
    {
        (Wide, Tall) = (true, true);
        mScrollRect.onInitializeItem = Fill;
        Add(mScrollRect);
    }

    protected override void OnShown() => PlayerDataManager.Instance.mAc_Refresh += Refresh;
    protected override void OnHidden() => PlayerDataManager.Instance.mAc_Refresh -= Refresh;

    /// <summary>Updates all lines and keeps the scroll position.</summary>
    public void Refresh() => mScrollRect.RefreshList(ChapterRecord.Count + (open == null ? 0 : LinesOfLevels));

    public void ScrollToOpen()
    {
        if (open is not { } chapter) return;
        RunningGame.Current.Screen.Layout();                 // the scroll range depends on the layout
        mScrollRect.ScrollTo(chapter.Index + LinesOfLevels / 2);
    }

    public void ToggleChapter(ChapterRecord chapter)
    {
        open = open == chapter ? null : chapter;
        Refresh();
    }

    void Fill(ChapterLine node, int line)
    {
        var below = open is { } chapter ? line - chapter.Index : 0;
        if (below is > 0 and <= LinesOfLevels) node.ShowLevels(open!.Value.FirstLevel + (below - 1) * ChapterLine.PerLine);
        else node.ShowChapter(new(below > 0 ? line - LinesOfLevels : line), isOpen: below == 0 && open != null, ToggleChapter);
    }
}
