namespace Cubegrove.Game.Tutorials;

/// <summary>Saves whether the player has seen the guides about special pieces.</summary>
public sealed class TestBGuideManager
{
    readonly Saved<bool> frontProp = new("zvq_KeyFrontProp_TestBGuideManager");
    readonly Saved<bool> combinationProp = new("zvq_KeyCombinationProp_TestBGuideManager");

    public static TestBGuideManager Instance => RunningGame.Get<TestBGuideManager>();

    /// <summary>True once the guide about firing a special piece has opened.</summary>
    public bool frontPropDone => frontProp;
    /// <summary>True once the guide about firing two special pieces together has opened.</summary>
    public bool combinationPropDone => combinationProp;

    public void SetFrontPropDone(bool value) => frontProp.Value = value;
    public void SetCombinationPropDone(bool value) => combinationProp.Value = value;

    /// <summary>Marks both guides as seen, for robots and tests that play without guides.</summary>
    public void SkipAll() => (frontProp.Value, combinationProp.Value) = (true, true);
}
