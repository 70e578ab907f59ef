using Cubegrove.Game.Board;
namespace Cubegrove.Game.Map;

/// <summary>
/// Goes through all <see cref="Steps"/>. Meanwhile the home screen can't be touched. However a step ends, the next one comes,
/// and at the end the player has the home screen back.
/// </summary>
partial class LevelMapLoaded
{
    /// <summary>Seconds that all flights of won tokens need.</summary>
    internal float flyWaitSeconds { get; private set; }
    internal int shownCount;

    /// <summary>Only the first visit needs no pause: there is no scene that fades.</summary>
    internal static float mWaitTime => LevelManager.Instance.sourceScene == SceneId.level_Init ? 0 : 1;

    public bool IsOver { get; private set; }

    IEnumerator<Wait> Visit()
    {
        MainGroupWindow.Instance?.IsShut = true;
        yield return Wait.Frame;
        foreach (var step in Steps)
        {
            if (IsOver) yield break;
            yield return Wait.For(Safely(step));
        }
        FinishChain();
    }

    /// <summary>One that fails is reported, and over.</summary>
    IEnumerator<Wait> Safely(MapStep step)
    {
        using var run = step.Run(this);
        while (GoesOn()) yield return run.Current;

        bool GoesOn()
        {
            try { return run.MoveNext(); }
            catch (Exception error)
            {
                RunningGame.Current.Report($"{step}", error);
                return false;
            }
        }
    }

    public void ExtendFlyWait(float seconds) => flyWaitSeconds = MathF.Max(flyWaitSeconds, seconds);

    /// <summary>The player may go on; who left the last level for the next one is led there.</summary>
    public void FinishChain()
    {
        var goesOn = GamePlay.mGameStatus.autoOpenNextLevel;
        FinishChainStay();
        if (goesOn) MainGroup_Home.Instance?.PlayNextLevel();
    }

    /// <summary>The player has chosen something else: a team, a race.</summary>
    public void FinishChainStay()
    {
        IsOver = true;
        MainGroupWindow.Instance?.IsShut = false;
        GamePlay.mGameStatus.autoOpenNextLevel = false;
    }
}
