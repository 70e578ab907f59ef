namespace Cubegrove.Game.Rewards;

partial class SignDoubleWidget
{
    const int InLine = 4;

    readonly SignDoubleElement[] mElementList;
    readonly Node mButtons;
    readonly Button mButtonDouble;
    readonly Link mButtonNoThanks;

    /// <param name="offer">Key of the text on the button that plays the video.</param>
    /// <param name="most">Maximum number of items.</param>
    public SignDoubleWidget(string offer = "Double", int most = 2)
    {
        mElementList = [.. Enumerable.Range(0, most).Select(_ => new SignDoubleElement(most > 2 ? 155 : 270))];
        var lines = Column();
        foreach (var line in mElementList.Chunk(InLine)) lines.Add(Row(line));
        Fill(Rays(), Column(
            lines.Gap(Large),
            mButtons = Buttons(mButtonDouble = Button(Orange, offer, "ui/video", Huge)),
            mButtonNoThanks = Link("NoThanks", Violet)).Gap(Large));
    }
}

partial class SignDoubleElement
{
    readonly Picture mIcon;
    readonly Text mTextNum;
    readonly Node mLight = Sky();

    public SignDoubleElement(float width)
    {
        (Wide, mIcon, mTextNum) = (false, new("ui/blank") { Width = .63f * width }, Golden(width > 200 ? Huge : Large));
        Fill(new Picture("chest/card-gold") { Width = width }.With(mLight, Column(mIcon, mTextNum)));
    }
}
