namespace Cubegrove.Game.Tutorials;

/// <summary>Shows the content of a guide file, at the beginning of a level that introduces something new.</summary>
public sealed class GuideWindow_Simple : GuideWindow
{
    GuideFileRecord guide = new();

    public void Setup(GuideFileRecord guide) => (this.guide, TipY) = (guide, guide.tipY);

    /// <summary>Shows the text itself, not the entry of the text table with that name: guide files have their own texts.</summary>
    protected override void Say(string says) => mText.Show(says);

    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.Frame;                             // Setup is called after the window is shown
        yield return Tell(guide.texts.GetText(LocalizationManager.Instance.currentLanguage), () => guide.litCells);
    }
}
