using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Tutorials;

/// <summary>Over the preview of the level with which boosters come that are taken along: the player chooses one.</summary>
public sealed class GuideWindow_PropUnlock : GuideWindow
{
    public GuideWindow_PropUnlock() => NextButton.Caption.Say("Continue");

    protected override IEnumerator<Wait> Script()
    {
        IsBlocked = true;                                    // the preview has just come
        yield return Wait.Seconds(.3f);
        IsBlocked = false;
        yield return Tell("PrePropGuideText", part: Preview?.Boosters);
    }

    static LevelPreviewWindow? Preview => PanelHelper.GetPanel<LevelPreviewWindow>();

    protected override void Dim(float light) => Preview?.Dim(light);
}
