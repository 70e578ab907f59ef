using Cubegrove.Game.Board;
namespace Cubegrove.Game.Map;

/// <summary>
/// Runs all <see cref="Steps"/> while the home screen is blocked. A step that fails doesn't stop the others, and the home screen
/// is always released at the end.
/// </summary>
partial class LevelMapLoaded
{
    /// <summary>Seconds until all won tokens have reached their events.</summary>
    internal float flyWaitSeconds { get; private set; }
    internal int shownCount;

    /// <summary>Seconds before the first step. Zero after the start of the game, because no scene has to fade out then.</summary>
    internal static float mWaitTime => LevelManager.Instance.sourceScene == SceneId.level_Init ? 0 : 1;

    public bool IsOver { get; private set; }

    IEnumerator<Wait> Visit()
    {
        MainGroupWindow.Instance?.IgnoresInput = true;
        yield return Wait.Frame;
        foreach (var step in Steps)
        {
            if (IsOver) yield break;
            yield return Wait.For(Safely(step));
        }
        FinishChain();
    }

    /// <summary>Runs a step. An exception is reported and ends only this step.</summary>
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

    /// <summary>Ends the visit. Opens the next level if the player asked for it at the end of the last one.</summary>
    public void FinishChain()
    {
        var goesOn = GamePlay.mGameStatus.autoOpenNextLevel;
        FinishChainStay();
        if (goesOn) MainGroup_Home.Instance?.PlayNextLevel();
    }

    /// <summary>
    /// Ends the visit without opening the next level, because the player has chosen something else, such as a team or a race.
    /// </summary>
    public void FinishChainStay()
    {
        IsOver = true;
        MainGroupWindow.Instance?.IgnoresInput = false;
        GamePlay.mGameStatus.autoOpenNextLevel = false;
    }
}
