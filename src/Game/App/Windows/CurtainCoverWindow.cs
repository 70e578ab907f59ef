namespace Cubegrove.Game.App;

/// <summary>Covers the change from one level to the next, which needs no other scene.</summary>
public sealed class CurtainCoverWindow : CoverWindow
{
    Action? onCovered;

    /// <summary>Whatever changes behind the cover, changes in this call.</summary>
    public void SetOnCovered(Action call) => onCovered = call;

    protected override void OnShown() => Run(RunCover());

    IEnumerator<Wait> RunCover()
    {
        yield return Wait.Frame;                             // who opens it sets the call after this
        yield return Wait.Seconds(1.5f);
        Lift();
        onCovered?.Invoke();
        yield return Wait.Seconds(WayOut);
        Active = false;
    }
}
