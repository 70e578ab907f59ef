namespace Cubegrove.Game.Rewards;

partial class SignDoubleWidget
{
    const int ItemsPerRow = 4;

    readonly SignDoubleElement[] mElementList;
    readonly Node mButtons;
    readonly Button mButtonDouble;
    readonly Link mButtonNoThanks;

    /// <param name="offer">Key of the text on the button that plays the video.</param>
    /// <param name="maxItems">Maximum number of items. If there are more than two, they are smaller.</param>
    public SignDoubleWidget(string offer = "Double", int maxItems = 2)
    {
        mElementList = [.. Enumerable.Range(0, maxItems).Select(_ => new SignDoubleElement(maxItems > 2 ? 155 : 270))];
        var rows = Column();
        foreach (var row in mElementList.Chunk(ItemsPerRow)) rows.Add(Row(row));
        Fill(Rays(), Column(
            rows.Gap(Large),
            mButtons = Buttons(mButtonDouble = Button(Orange, offer, "ui/video", Huge)),
            mButtonNoThanks = Link("NoThanks", Violet)).Gap(Large));
    }
}

partial class SignDoubleElement
{
    readonly Picture mIcon;
    readonly Text mTextNum;
    readonly Node mLight = Overlay();

    public SignDoubleElement(float width)
    {
        (Wide, mIcon, mTextNum) = (false, new("ui/blank") { Width = .63f * width }, Golden(width > 200 ? Huge : Large));
        Fill(new Picture("chest/card-gold") { Width = width }.With(mLight, Column(mIcon, mTextNum)));
    }
}
