using System.Numerics;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Others than the player who stand on the map while their event runs.</summary>
partial class LevelMap
{
    // ---- the snowman: one place in each round of blocks

    const int Round = 108, FirstSnowmanLevel = 62;

    public void ScrollToSnowman() => ScrollToLevel(Math.Max(FirstSnowmanLevel, ProgressManager.Instance.currentLevelIndex / Round * Round - Round + FirstSnowmanLevel));

    public Vector2 GetSnowmanScreenPos() => mSnowman.OnStage;

    // ---- the thief

    const float ThiefSpeed = 200, ThiefWaits = .5f;

    public void PlaceThief()
    {
        if (ThiefLevel is not { } level) return;
        (mThiefObject.Active, mThiefObject.Position) = (true, GetLevelPointPosition(level));
    }

    public void HideThiefWhenInvalid() => mThiefObject.Active &= ThiefLevel != null;

    static int? ThiefLevel => Managers.All<IHasThief>().FirstOrDefault()?.ThiefLevel;

    /// <summary>Along these places. Whoever waits is called in any case.</summary>
    public void RunThief(IReadOnlyList<Vector2> places, Action? done = null)
    {
        if (places.Count == 0 || !mThiefObject.Active)
        {
            done?.Invoke();
            return;
        }
        var run = new Sequence(mThiefObject).Pause(ThiefWaits);
        var from = mThiefObject.Position;
        foreach (var to in places)
        {
            var looks = to.X < from.X ? -1 : 1;
            run.Call(() => mThiefObject.Scale.X = looks).Append(mThiefObject.MoveTo(to, Vector2.Distance(from, to) / ThiefSpeed).Ease(Ease.Linear));
            from = to;
        }
        run.Finally(() => done?.Invoke());
    }
}
