using Cubegrove.Engine.Pictures;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.LevelFlow;

partial class GameWindow
{
    readonly Node mTop, mBottom;
    readonly Text mTextGoal, mTextMoves, mTextMoveNum, mTextMovesTip;
    readonly Text mTextScore = Label(Violet, size: Small), mTextDifficultyInfo = Label(Violet, size: Small);
    readonly Flow mTargetGroup;
    readonly HardBadge mHard;
    readonly ScoreBar mScoreFG;
    readonly Actor mCharacter;
    readonly PropElement[] mPropElementList;
    readonly Button mButtonConfig, mButtonGift;
    readonly Picture mMovesTip, mHammerObj, mGiftObj;
    readonly Space mSky = new(1 / PictureTable.PixelsPerUnit);

    public GameWindow()
    {
        (FixedOrder, mAc_ESC) = (0, OnBackKey);
        FillStage(
            mTop = Column(
                Row(
                    Display(mTextMoves = Heading("Moves", Small), mTextMoveNum = Label(Violet, size: Huge)),
                    Display(mTextGoal = Heading("Goal", Small), mTargetGroup = Row()).Wide().With(mHard = new HardBadge().At(Bottom)),
                    mCharacter = new("pip")).Gap(Small).Wide(),
                mScoreFG = new(),
                Row(mTextScore, mTextDifficultyInfo)).Gap(Small).In(Top),
            mButtonGift = PictureButton("board/prop-box-2", Huge).In(BottomLeft),
            mBottom = Row(mPropElementList = [new(PrizeKind.prop_hammer), new(PrizeKind.prop_rocket_cross), new(PrizeKind.prop_ferrisWheel)]).In(Bottom),
            mButtonConfig = RoundButton(Violet, "ui/pause").In(BottomRight),
            mMovesTip = Toast(mTextMovesTip = Label(Violet, "Last5Moves", Large)).In(Top),
            mSky.With(mGiftObj = Picture("board/prop-box-2", Huge), mHammerObj = Picture("board/hammer", Huge)));
    }

    /// <summary>A box of the display: what it is about, and how it stands.</summary>
    static Picture Display(params ReadOnlySpan<Node> parts) => new Picture("ui/display") { Height = 148 }.With(Column(parts).Gap(Small));
}
