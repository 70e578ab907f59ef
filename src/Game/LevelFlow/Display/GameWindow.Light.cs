using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Darkens the display around the board when the player should look at something else: at the board after selecting a booster, or at
/// what a guide explains.
/// </summary>
partial class GameWindow
{
    /// <summary>Brightness of the display, from 0 to 1, while a booster is selected.</summary>
    const float UsingProp_Black = .2f;
    const float FadeSeconds = .15f;

    Node? mChosen, mGuidedPart;
    float mGuideLight = 1;

    /// <summary>Part of the display that shows the goals.</summary>
    public Node GoalPanel => mTargetPanel;

    /// <summary>True during a guide, when the level can't be paused.</summary>
    public bool PauseIsBlocked { private get; set; }

    /// <summary>Sets the brightness of the display for a guide, from 0 to 1. One part can stay at full brightness.</summary>
    public void Dim(float light, Node? except = null) => (mGuideLight, mGuidedPart) = (light, except);

    /// <summary>Changes the brightness of all parts gradually. Called in every frame.</summary>
    void UpdateLight()
    {
        mButtonConfig.IgnoresTaps = PauseIsBlocked || Status.selectedBooster != InLevelBoosterKind.none;
        var change = Clock.Passed / FadeSeconds;
        foreach (var part in mLitParts) part.Light += Math.Clamp(LightOf(part) - part.Light, -change, change);
        BGImageSize.Instance?.Light = mScoreFG.Light;
    }

    float LightOf(Node part)
    {
        if (part == mChosen || part == mGuidedPart) return 1;
        if (mGuideLight < 1) return mGuideLight;
        return mChosen != null ? UsingProp_Black : 1;
    }
}
