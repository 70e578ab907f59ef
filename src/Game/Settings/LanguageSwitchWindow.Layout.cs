namespace Cubegrove.Game.Settings;

partial class LanguageSwitchWindow
{
    readonly LanguageSwitchElement[] mElementList;

    public LanguageSwitchWindow() : base("Language") => Fill(
        Grid(2, mElementList = Many<LanguageSwitchElement>(Names.Length)));
}

partial class LanguageSwitchElement
{
    readonly Text mText;
    readonly Picture mSelect;

    public LanguageSwitchElement() : base("ui/plate-cream") => Add(
        mText = Heading(),
        mSelect = Picture("ui/check").At(TopRight));
}
