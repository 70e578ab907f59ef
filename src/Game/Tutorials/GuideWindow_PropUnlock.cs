using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Tutorials;

/// <summary>Guide for the boosters that are selected before a level. Shown over the preview of the first level that has them.</summary>
public sealed class GuideWindow_PropUnlock : GuideWindow
{
    public GuideWindow_PropUnlock() => NextButton.Caption.Localise("Continue");

    protected override IEnumerator<Wait> Script()
    {
        IsBlocked = true;                                    // the preview is still opening
        yield return Wait.Seconds(.3f);
        IsBlocked = false;
        yield return Explain("PrePropGuideText", part: Preview?.Boosters);
    }

    static LevelPreviewWindow? Preview => PanelHelper.GetPanel<LevelPreviewWindow>();

    protected override void Dim(float light) => Preview?.Dim(light);
}
