namespace Cubegrove.Game.Tutorials;

partial class GamePropGuideWindow
{
    readonly Picture mProp = new("guide/hammer") { Width = 400 };
    readonly Text mTextName = Golden(Huge), mTextDesc = Text(size: Large);
    readonly Speech mSpeech;
    readonly Button mButtonClaim;

    public GamePropGuideWindow() : base("Unlocked!") => FillFree(
        new Picture("guide/medal") { Width = 520 }.With(
            mProp,
            new Picture("ui/ribbon-violet") { Width = 430 }.With(mTextName).At(Bottom, over: 20)),
        mSpeech = Speech(mTextDesc),
        Buttons(mButtonClaim = Button(Green, "Claim", size: Huge)));
}
