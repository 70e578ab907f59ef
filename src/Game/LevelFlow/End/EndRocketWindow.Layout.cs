namespace Cubegrove.Game.LevelFlow;

partial class EndRocketWindow
{
    readonly Picture mImageBG = new Darkness { Alpha = 0 };
    readonly Node mCheer;
    readonly Picture mRays = new("ui/rays") { Width = 900 };
    readonly Actor mFriend = new("pip") { Scale = new(2.4f) };
    readonly Space mOverlay = Overlay();
    readonly Button mButtonSkip = new("ui/blank") { Floats = true, Wide = true, Tall = true, Alpha = 0 };
    readonly Text mTextSkip;

    public EndRocketWindow()
    {
        mAc_ESC = static () => { };
        FillStage(
            mImageBG,
            mCheer = new Node().With(mRays.At(Middle, over: 0), mFriend),
            mOverlay,
            mButtonSkip,
            mTextSkip = Label(Violet, "TapToSkip", Large).At(Bottom, over: 0));
    }
}
