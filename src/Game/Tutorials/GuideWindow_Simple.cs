namespace Cubegrove.Game.Tutorials;

/// <summary>Says what a guide file says, at the beginning of a level that shows something new.</summary>
public sealed class GuideWindow_Simple : GuideWindow
{
    GuideFileRecord guide = new();

    public void Setup(GuideFileRecord guide) => (this.guide, TipY) = (guide, guide.tipY);

    /// <summary>These very words: files have their own.</summary>
    protected override void Say(string says) => mText.Show(says);

    protected override IEnumerator<Wait> Script()
    {
        yield return Wait.Frame;                             // it is set up once it is shown
        yield return Tell(guide.texts.GetText(LocalizationManager.Instance.currentLanguage), () => guide.litCells);
    }
}
