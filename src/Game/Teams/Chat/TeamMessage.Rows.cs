namespace Cubegrove.Game.Teams;

/// <summary>The lines, the oldest one first. Those that stay keep their rows; new ones come in below, and the others glide up to make room.</summary>
partial class TeamMessage
{
    /// <summary>So near to its end nobody reads older lines.</summary>
    const float AtEnd = 60;
    const float GlideSeconds = .3f, BetweenRows = .05f;
    /// <summary>More are not seen at once.</summary>
    const int Entering = 8;

    readonly List<TeamMessageItem> rows = [];

    /// <summary>The page opens at its newest line. They come in one after the other, from their speaker's side.</summary>
    void ShowAll()
    {
        FillRows();
        Arrive();
    }

    void Arrive()
    {
        ScrollToEnd();
        Enter(Math.Max(0, rows.Count - Entering));
    }

    /// <summary>Who reads older lines goes on reading there, unless the newest one is the player's own.</summary>
    void ShowNews()
    {
        var follows = mScrollRect.Offset > mScrollRect.Furthest - AtEnd;
        var kept = FillRows();
        if (kept < 0)
        {
            Arrive();
            return;
        }

        var before = PlaceOf(kept);
        mContent.KillTweens();
        mContent.Position = default;
        if (follows || kept < rows.Count - 1 && rows[^1].mData.IsMe)
        {
            ScrollToEnd();
            mContent.Position.Y = PlaceOf(kept) - before;    // it still seems to stand where it was
            mContent.MoveYTo(0, GlideSeconds).Ease(Ease.OutCubic);
        }
        else
        {
            RunningGame.Current.Screen.Layout();
            mScrollRect.Offset += PlaceOf(kept) - before;
        }
        Enter(kept + 1);
    }

    float PlaceOf(int row) => rows[row].BoxIn(this).Y;

    /// <summary>Gives each line its row.</summary>
    /// <returns>The last one of those that were there before; -1 if none was.</returns>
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

    /// <summary>Scrolls to the end at once: only then it is known how long the list is.</summary>
    void ScrollToEnd()
    {
        RunningGame.Current.Screen.Layout();
        (mScrollRect.Offset, mScrollRect.Speed) = (mScrollRect.Furthest, 0);
        RunningGame.Current.Screen.Layout();
    }

    void Enter(int first)
    {
        var delay = 0f;
        foreach (var row in rows.Skip(first)) GameUtils.SlideIn(row, new(row.mData.IsMe ? 300 : -300, 0), delay += BetweenRows);
    }
}
