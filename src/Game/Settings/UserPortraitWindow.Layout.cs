namespace Cubegrove.Game.Settings;

partial class UserPortraitWindow
{
    readonly UserPortraitElement[] elements;
    readonly Button mButtonConfirm;

    public UserPortraitWindow() : base("ChooseAvatar") => Fill(
        Well(Grid(3, elements = Many<UserPortraitElement>(Portraits))),
        Buttons(mButtonConfirm = Button(Green, "Continue", size: Large)));
}

partial class UserPortraitElement
{
    readonly Portrait mIcon;
    readonly Picture mSelect;

    public UserPortraitElement() => Add(
        (mIcon = Portrait(Huge)).With(mSelect = Picture("ui/check").At(BottomRight)));
}
