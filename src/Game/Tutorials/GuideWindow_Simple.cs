namespace Cubegrove.Game.Tutorials;

/// <summary>Shows the text of a guide file at the beginning of a level that introduces something new.</summary>
public sealed class GuideWindow_Simple : GuideWindow
{
    GuideFileRecord guide = new();

    public void Setup(GuideFileRecord guide) => (this.guide, TipY) = (guide, guide.tipY);

    /// <summary>Shows the text itself. In other guides, it is the key of a translated text.</summary>
    protected override void ShowHint(string says) => mText.Show(says);

    protected override IEnumerator<Wait> Script()
    {
        yield return Explain(guide.texts.GetText(LocalizationManager.Instance.currentLanguage), () => guide.litCells);
    }
}
