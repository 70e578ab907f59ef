using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

partial class StartPropWindow
{
    readonly Picture mImageBG = new Darkness();
    readonly AddMoves_3 mMove_3 = new() { Active = false };
    readonly Space mBoxGroup = Overlay();
    readonly PushLvItemTrail[] mPushLvBoxItems = Many<PushLvItemTrail>(3);

    public StartPropWindow()
    {
        mAc_ESC = static () => { };
        FillStage(mImageBG, mBoxGroup.With(new Sprite("ui/crate-back")).With(mPushLvBoxItems).With(new Sprite("ui/crate-front")), mMove_3);
    }
}
