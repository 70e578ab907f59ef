namespace Cubegrove.Game.Teams;

/// <summary>
/// Rows of the chat, the oldest message first. When the messages change, only rows of new messages are created, and only those of
/// deleted ones are removed. New rows appear at the end, and the others move up.
/// </summary>
partial class TeamMessage
{
    /// <summary>Distance from the end of the list, in units, within which the list follows new messages.</summary>
    const float FollowDistance = 60;
    const float GlideSeconds = .3f, SecondsBetweenRows = .05f;
    /// <summary>Largest number of rows that are animated when the page opens.</summary>
    const int AnimatedRows = 8;

    readonly List<TeamMessageItem> rows = [];

    /// <summary>Shows all messages when the page opens, scrolled to the newest one.</summary>
    void ShowAll()
    {
        FillRows();
        AnimateLastRows();
    }

    void AnimateLastRows()
    {
        ScrollToEnd();
        AnimateFrom(Math.Max(0, rows.Count - AnimatedRows));
    }

    /// <summary>
    /// Shows new messages. The list scrolls to its end, unless the player has scrolled up to read older messages. After a message
    /// of the player it always does.
    /// </summary>
    void ShowNews()
    {
        var follows = mScrollRect.Offset > mScrollRect.MaxOffset - FollowDistance;
        var kept = FillRows();
        if (kept < 0)
        {
            AnimateLastRows();
            return;
        }

        var before = TopOf(kept);
        mContent.KillTweens();
        mContent.Position = default;
        if (follows || kept < rows.Count - 1 && rows[^1].mData.IsMe)
        {
            ScrollToEnd();
            mContent.Position.Y = TopOf(kept) - before;      // starts where the row was before
            mContent.MoveYTo(0, GlideSeconds).Ease(Ease.OutCubic);
        }
        else
        {
            RunningGame.Current.Screen.Layout();
            mScrollRect.Offset += TopOf(kept) - before;
        }
        AnimateFrom(kept + 1);
    }

    float TopOf(int row) => rows[row].BoxIn(this).Y;

    /// <summary>Creates the missing rows, and removes those whose messages are gone.</summary>
    /// <returns>Index of the last row that existed before, or -1 if there was none.</returns>
    int FillRows()
    {
        var (before, kept) = (rows.ToList(), -1);
        rows.Clear();
        foreach (var message in Servers.GetTeamMsgList().Reverse())
        {
            var row = before.Find(row => row.Holds(message));
            if (row != null) (_, kept) = (before.Remove(row), rows.Count);
            else if ((row = TeamMessageItem.For(message)) == null) continue;
            row.SetData(message);
            rows.Add(row);
            mContent.Add(row);
        }
        foreach (var row in before) row.Destroy();
        return kept;
    }

    /// <summary>Scrolls to the end without an animation. The length of the list is known only after a layout.</summary>
    void ScrollToEnd()
    {
        RunningGame.Current.Screen.Layout();
        (mScrollRect.Offset, mScrollRect.Speed) = (mScrollRect.MaxOffset, 0);
        RunningGame.Current.Screen.Layout();
    }

    void AnimateFrom(int first)
    {
        var delay = 0f;
        foreach (var row in rows.Skip(first)) GameUtils.SlideIn(row, new(row.mData.IsMe ? 300 : -300, 0), delay += SecondsBetweenRows);
    }
}
