namespace Cubegrove.Game.Teams;

/// <summary>
/// Rows of the chat, the oldest message first. Messages that are still listed keep their rows. New rows appear at the end, and
/// the others move up.
/// </summary>
partial class TeamMessage
{
    /// <summary>Distance from the end of the list, in units, within which the list follows new messages.</summary>
    const float FollowDistance = 60;
    const float GlideSeconds = .3f, BetweenRows = .05f;
    /// <summary>Largest number of rows that are animated when the page opens.</summary>
    const int AnimatedRows = 8;

    readonly List<TeamMessageItem> rows = [];

    /// <summary>Shows all messages when the page opens. The list starts at the newest message.</summary>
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
    /// Adds new messages. The list scrolls to its end, unless the player is reading older messages. It always does so after a
    /// message of the player.
    /// </summary>
    void ShowNews()
    {
        var follows = mScrollRect.Offset > mScrollRect.Furthest - FollowDistance;
        var kept = FillRows();
        if (kept < 0)
        {
            AnimateLastRows();
            return;
        }

        var before = PlaceOf(kept);
        mContent.KillTweens();
        mContent.Position = default;
        if (follows || kept < rows.Count - 1 && rows[^1].mData.IsMe)
        {
            ScrollToEnd();
            mContent.Position.Y = PlaceOf(kept) - before;    // starts where the row was before
            mContent.MoveYTo(0, GlideSeconds).Ease(Ease.OutCubic);
        }
        else
        {
            RunningGame.Current.Screen.Layout();
            mScrollRect.Offset += PlaceOf(kept) - before;
        }
        AnimateFrom(kept + 1);
    }

    float PlaceOf(int row) => rows[row].BoxIn(this).Y;

    /// <summary>Creates the missing rows, and removes those whose messages are gone.</summary>
    /// <returns>Index of the last row that existed before, or -1 if there was none.</returns>
    int FillRows()
    {
        var (before, kept) = (rows.ToList(), -1);
        rows.Clear();
        foreach (var line in Servers.GetTeamMsgList().Reverse())
        {
            var row = before.Find(row => row.Holds(line));
            if (row != null) (_, kept) = (before.Remove(row), rows.Count);
            else if ((row = TeamMessageItem.For(line)) == null) continue;
            row.SetData(line);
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
        (mScrollRect.Offset, mScrollRect.Speed) = (mScrollRect.Furthest, 0);
        RunningGame.Current.Screen.Layout();
    }

    void AnimateFrom(int first)
    {
        var delay = 0f;
        foreach (var row in rows.Skip(first)) GameUtils.SlideIn(row, new(row.mData.IsMe ? 300 : -300, 0), delay += BetweenRows);
    }
}
