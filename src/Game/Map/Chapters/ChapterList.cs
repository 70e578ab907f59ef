namespace Cubegrove.Game.Map;

/// <summary>All chapters under each other. The open one shows its levels.</summary>
public sealed class ChapterList : Node
{
    const int LinesOfLevels = ChapterRecord.Levels / ChapterLine.PerLine;

    readonly UIWarpContent<ChapterLine> mScrollRect = List<ChapterLine>();
    /// <summary>The chapter whose levels are listed; none after a tap on it.</summary>
    ChapterRecord? open = ChapterRecord.Current;

    public Scroll Scroll => mScrollRect;

    public ChapterList()
    {
        (Wide, Tall) = (true, true);
        mScrollRect.onInitializeItem = Fill;
        Add(mScrollRect);
    }

    /// <summary>Anything may have changed; it stays where it was scrolled to.</summary>
    public void Refresh() => mScrollRect.RefreshList(ChapterRecord.Count + (open == null ? 0 : LinesOfLevels));

    public void ScrollToOpen()
    {
        if (open is not { } chapter) return;
        RunningGame.Current.Screen.Layout();                 // only then it knows how long it is
        mScrollRect.ScrollTo(chapter.Index + LinesOfLevels / 2);
    }

    public void ToggleChapter(ChapterRecord chapter)
    {
        open = open == chapter ? null : chapter;
        Refresh();
    }

    void Fill(ChapterLine row, int line)
    {
        var below = open is { } chapter ? line - chapter.Index : 0;
        if (below is > 0 and <= LinesOfLevels) row.ShowLevels(open!.Value.FirstLevel + (below - 1) * ChapterLine.PerLine);
        else row.ShowChapter(new(below > 0 ? line - LinesOfLevels : line), isOpen: below == 0 && open != null, ToggleChapter);
    }
}
