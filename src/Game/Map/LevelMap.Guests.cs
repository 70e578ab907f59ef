using System.Numerics;
using Cubegrove.Game.Events;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Others than the player who stand on the map while their event runs.</summary>
partial class LevelMap
{
    // ---- the snowman: one place in each round of blocks

    const int Round = 108, FirstSnowmanLevel = 62;

    static int SnowmanLevel => Math.Max(FirstSnowmanLevel, ProgressManager.Instance.currentLevelIndex / Round * Round - Round + FirstSnowmanLevel);

    public void ScrollToSnowman() => ScrollToLevel(SnowmanLevel);

    /// <summary>Beside the way, on the side where there is more room.</summary>
    public void RefreshSnowman()
    {
        const float aside = 190;
        var point = GetLevelPointPosition(SnowmanLevel);
        mSnowman.Position = point + new Vector2(point.X > 0 ? -aside : aside, 0);
        mSnowman.Active = SnowmanManager.Instance.IsDone;
    }

    public Vector2 GetSnowmanScreenPos() => mSnowman.OnStage;

    // ---- the thief

    public void PlaceThief()
    {
        if (CatchThiefManager.Instance.ThiefLevel is not { } level) return;
        (mThiefObject.Active, mThiefObject.Position) = (true, GetLevelPointPosition(level));
    }

    public void HideThiefWhenInvalid() => mThiefObject.Active &= CatchThiefManager.Instance.ThiefLevel != null;

    /// <summary>Along these places. Whoever waits is called in any case.</summary>
    public void RunThief(IReadOnlyList<Vector2> places, Action? done = null)
    {
        if (places.Count > 0 && mThiefObject.Active) mThiefObject.RunAlongPath(places, done);
        else done?.Invoke();
    }
}
