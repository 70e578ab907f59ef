namespace Cubegrove.Game.Tutorials;

/// <summary>
/// Saves whether the player has followed the guides about special pieces. A guide that the end of a level has closed is shown again.
/// </summary>
public sealed class TestBGuideManager
{
    readonly Saved<bool> frontProp = new("zvq_KeyFrontProp_TestBGuideManager");
    readonly Saved<bool> combinationProp = new("zvq_KeyCombinationProp_TestBGuideManager");

    public static TestBGuideManager Instance => RunningGame.Get<TestBGuideManager>();

    /// <summary>True once the player has fired a special piece as the guide asks.</summary>
    public bool frontPropDone => frontProp;
    /// <summary>True once the player has fired two special pieces together as the guide asks.</summary>
    public bool combinationPropDone => combinationProp;

    public void SetFrontPropDone(bool value) => frontProp.Value = value;
    public void SetCombinationPropDone(bool value) => combinationProp.Value = value;

    /// <summary>Marks both guides as done, for robots and tests that play without guides.</summary>
    public void SkipAll() => (frontProp.Value, combinationProp.Value) = (true, true);
}
