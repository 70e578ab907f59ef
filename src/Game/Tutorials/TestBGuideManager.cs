namespace Cubegrove.Game.Tutorials;

/// <summary>Remembers whether the player has been shown what special pieces do.</summary>
public sealed class TestBGuideManager
{
    readonly Saved<bool> frontProp = new("zvq_KeyFrontProp_TestBGuideManager"), combinationProp = new("zvq_KeyCombinationProp_TestBGuideManager");

    public static TestBGuideManager Instance => RunningGame.Get<TestBGuideManager>();

    /// <summary>The player has been told that a special piece can be fired.</summary>
    public bool frontPropDone => frontProp;
    /// <summary>The player has been told that two of them go off together.</summary>
    public bool combinationPropDone => combinationProp;

    public void SetFrontPropDone(bool value) => frontProp.Value = value;
    public void SetCombinationPropDone(bool value) => combinationProp.Value = value;

    /// <summary>Marks all of them as told, for a robot or a test that plays at once.</summary>
    public void SkipAll() => (frontProp.Value, combinationProp.Value) = (true, true);
}
