using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Darkens the display around the board while the player should look elsewhere: when a booster is selected, or during a guide.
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

    /// <summary>Darkens the display during a guide, except for one part.</summary>
    public void Dim(float light, Node? except = null) => (mGuideLight, mGuidedPart) = (light, except);

    /// <summary>Called in every frame. Changes the brightness of all parts gradually.</summary>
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
