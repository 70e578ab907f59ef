namespace Cubegrove.Game.App;

/// <summary>Loading screen between two levels, which do not need a change of scene.</summary>
public sealed class CurtainCoverWindow : CoverWindow
{
    Action? onCovered;

    /// <summary>Sets the function that replaces the level while the loading screen hides it.</summary>
    public void SetOnCovered(Action call) => onCovered = call;

    protected override void OnShown() => Run(RunCover());

    IEnumerator<Wait> RunCover()
    {
        yield return Wait.Frame;                             // the function is only set after the window has been shown
        yield return Wait.Seconds(1.5f);
        FadeOut();
        onCovered?.Invoke();
        yield return Wait.Seconds(FadeOutSeconds);
        Active = false;
    }
}
