using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

partial class GameWindow
{
    /// <summary>Distance by which the mascot is moved down, so that it stands on the score bar.</summary>
    const float MascotDrop = 13;

    readonly Node mMovesPanel, mTargetPanel, mGiftPlace;
    /// <summary>Parts of the display whose brightness is set separately.</summary>
    readonly Node[] mLitParts;
    readonly Text mTextMoveNum;
    /// <summary>Score and difficulty as numbers. Only level designers see them.</summary>
    readonly Text mTextScore = Label(Violet, size: Small), mTextDifficultyInfo = Label(Violet, size: Small);
    readonly Flow mTargetGroup;
    readonly HardBadge mHard;
    readonly ScoreBar mScoreFG;
    readonly Actor mCharacter;
    readonly PropElement[] mPropElementList;
    readonly Button mButtonConfig, mButtonGift;
    readonly Picture mMovesTip;
    /// <summary>Hammer, which rotates around the end of its handle.</summary>
    readonly Node mHammerObj = new Node().With(new Sprite("board/hammer") { Position = new(-39, 43), Scale = new(-1.5f, 1.5f) });
    readonly Sprite mGiftObj = new("board/prop-box-2");
    readonly Space mOverlay = Overlay();

    public GameWindow()
    {
        (FixedOrder, mAc_ESC) = (0, OnBackKey);
        FillStage(
            mMovesTip = Toast(Label(Violet, "Last5Moves", Large)).In(Top),    // first, so that it lies behind the other parts
            new Node { Width = 696 }.With(Column(
                Row(
                    mMovesPanel = Display(132, Badge(Violet, "Moves"), mTextMoveNum = Counter(Violet)),
                    mTargetPanel = Display(float.NaN, Badge(Violet, "Goal"), mTargetGroup = Row()).Wide()
                        .With(mHard = new HardBadge { Depth = -.1f }.At(Bottom, over: 22)),
                    mCharacter = new("pip") { Position = new(0, -MascotDrop) }).Gap(Small).Wide(),
                mScoreFG = new(),
                mTextScore, mTextDifficultyInfo).Gap(Small).Wide()).In(Top),
            mGiftPlace = new Node { Width = 96, Height = 96 }
                .With(mButtonGift = new("ui/blank") { Wide = true, Tall = true, Alpha = 0 })
                .In(BottomLeft),
            Row(mPropElementList =
            [
                new(PrizeKind.prop_hammer),
                new(PrizeKind.prop_rocket_cross),
                new(PrizeKind.prop_ferrisWheel),
            ]).In(Bottom),
            GamePauseWindow.Menu(mButtonConfig = RoundButton(Violet, "ui/pause")),
            mOverlay.With(mGiftObj.With(new Sprite("ui/video") { Position = new(28, -28) }), mHammerObj));
        mLitParts = [mMovesPanel, mTargetPanel, mCharacter, mScoreFG, mTextScore, mGiftObj, mButtonConfig, .. mPropElementList];
        Add(new BannerBlackWindow());
    }

    /// <summary>Creates a box with a title, as used for the moves and the goals.</summary>
    internal static Picture Display(float width, Badge title, Node content) =>
        new Picture("ui/display") { Width = width, Height = 140 }.With(content, title.At(Top, over: 14));
}
