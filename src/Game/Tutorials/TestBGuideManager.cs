namespace Cubegrove.Game.Tutorials;

/// <summary>Shows a few new players what special pieces do. Does not run yet: everybody has seen it.</summary>
public sealed class TestBGuideManager
{
    public static TestBGuideManager Instance => RunningGame.Get<TestBGuideManager>();

    public bool frontPropDone { get; private set; } = true;
    public bool combinationPropDone { get; private set; } = true;

    public void SetFrontPropDone(bool value) => frontPropDone = value;
    public void SetCombinationPropDone(bool value) => combinationPropDone = value;
}
