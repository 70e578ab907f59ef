using System.Numerics;
using Cubegrove.Game.Events;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Figures of events that stand on the map: the snowman and the thief.</summary>
partial class LevelMap
{
    // ---- the snowman

    /// <summary>Number of levels after which the road of the map repeats its course.</summary>
    const int LevelsPerRound = 108;
    const int FirstSnowmanLevel = 62;

    /// <summary>
    /// Zero-based index of the level beside which the snowman stands. It is always the same bend of the road, in the last round that the
    /// player has completed.
    /// </summary>
    static int SnowmanLevel
    {
        get
        {
            var round = ProgressManager.Instance.currentLevelIndex / LevelsPerRound;
            return Math.Max(FirstSnowmanLevel, (round - 1) * LevelsPerRound + FirstSnowmanLevel);
        }
    }

    public void ScrollToSnowman() => ScrollToLevel(SnowmanLevel);

    /// <summary>Places the snowman beside the road, on the side with more room.</summary>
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

    /// <summary>Moves the thief along the given places. <paramref name="done"/> is called even if the thief doesn't move.</summary>
    public void RunThief(IReadOnlyList<Vector2> places, Action? done = null)
    {
        if (places.Count > 0 && mThiefObject.Active) mThiefObject.RunAlongPath(places, done);
        else done?.Invoke();
    }
}
