using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>What stands around the board lies in the dark while the player should look elsewhere: for a booster that waits for its tap, or for a guide.</summary>
partial class GameWindow
{
    /// <summary>How much light is left around the board while a booster waits for its tap.</summary>
    const float UsingProp_Black = .2f;
    const float FadeSeconds = .15f;

    Node? mChosen, mGuidedPart;
    float mGuideLight = 1;

    /// <summary>Where goals are counted.</summary>
    public Node GoalPanel => mTargetPanel;

    /// <summary>Set while a guide is shown: the level can't be paused then.</summary>
    public bool PauseIsBlocked { private get; set; }

    /// <summary>For a guide: leaves so much light on everything but one part.</summary>
    public void Dim(float light, Node? except = null) => (mGuideLight, mGuidedPart) = (light, except);

    /// <summary>Called in every step: the light comes and goes softly.</summary>
    void UpdateLight()
    {
        mButtonConfig.IsNumb = PauseIsBlocked || Status.selectedBooster != InLevelBoosterKind.none;
        var change = Clock.Passed / FadeSeconds;
        foreach (var part in mLitParts) part.Light += Math.Clamp(LightOf(part) - part.Light, -change, change);
        BGImageSize.Instance?.Light = mScoreFG.Light;
    }

    float LightOf(Node part) => part == mChosen || part == mGuidedPart ? 1 : mGuideLight < 1 ? mGuideLight : mChosen != null ? UsingProp_Black : 1;
}
