using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Map;

/// <summary>
/// Runs all <see cref="Steps"/>. Meanwhile, the home screen ignores taps. A step that fails doesn't stop the others, so that the home
/// screen always accepts taps again at the end.
/// </summary>
partial class LevelMapLoaded
{
    /// <summary>Duration of the longest flight of won tokens. The next steps wait that long.</summary>
    internal float flyWaitSeconds { get; private set; }
    /// <summary>Number of windows that have opened in this visit and count towards the limit.</summary>
    internal int shownCount;

    /// <summary>Seconds before the first step, during which the transition from the last scene ends.</summary>
    internal static float mWaitTime => LevelManager.Instance.sourceScene == SceneId.level_Init ? 0 : 1;

    /// <summary>True if no more steps should run.</summary>
    public bool IsOver { get; private set; }

    /// <summary>
    /// Runs the steps of a visit on a new day, because the game may have been left open for a night or longer. Events that have ended
    /// meanwhile show their results, and the next ones can begin before the next level.
    /// </summary>
    public void VisitAgain()
    {
        SyncWithServers();
        (IsOver, shownCount, flyWaitSeconds) = (false, 0, 0);
        Run(Visit());
    }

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
        while (MoveNext()) yield return run.Current;

        bool MoveNext()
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

    /// <summary>Ends the visit. Opens the next level, if the player has tapped "Next" after a win.</summary>
    public void FinishChain()
    {
        var opensNextLevel = GamePlay.mGameStatus.autoOpenNextLevel;
        FinishChainStay();
        if (opensNextLevel) Run(OpenNextLevel());
    }

    /// <summary>
    /// Waits until no window covers the home screen, because the last step of the visit may have opened one. Does nothing if the player has
    /// already opened the level or another page from there.
    /// </summary>
    static IEnumerator<Wait> OpenNextLevel()
    {
        while (MainGroupWindow.Instance is { } home && !PanelHelper.IsOnTop(home))
        {
            if (PanelHelper.GetPanel<LevelPreviewWindow>() is { Shown: true }) yield break;
            yield return Wait.Frame;
        }
        if (MainGroupWindow.Instance is { currentTab: MainTab.home }) MainGroup_Home.Instance?.PlayNextLevel();
    }

    /// <summary>
    /// Ends the visit without opening the next level. Called when the player has tapped a button that leads elsewhere, such as to a team.
    /// </summary>
    public void FinishChainStay()
    {
        IsOver = true;
        MainGroupWindow.Instance?.IgnoresInput = false;
        GamePlay.mGameStatus.autoOpenNextLevel = false;
    }
}
