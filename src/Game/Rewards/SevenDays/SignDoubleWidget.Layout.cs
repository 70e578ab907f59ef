namespace Cubegrove.Game.Rewards;

partial class SignDoubleWidget
{
    readonly SignDoubleElement[] mElementList = Many<SignDoubleElement>(2);
    readonly Node mButtons;
    readonly Button mButtonDouble;
    readonly Link mButtonNoThanks;

    public SignDoubleWidget() => Fill(Rays(), Column(
        Row(mElementList).Gap(Large),
        mButtons = Buttons(mButtonDouble = Button(Orange, "Double", "ui/video", Huge)),
        mButtonNoThanks = Link("NoThanks", Violet)).Gap(Large));
}

partial class SignDoubleElement
{
    readonly Picture mIcon = new("ui/blank") { Width = 170 };
    readonly Text mTextNum = Golden(Huge);
    readonly Node mLight = Sky();

    public SignDoubleElement()
    {
        Wide = false;
        Fill(new Picture("chest/card-gold") { Width = 270 }.With(mLight, Column(mIcon, mTextNum)));
    }
}
