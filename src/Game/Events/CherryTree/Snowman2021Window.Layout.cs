using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

partial class Snowman2021Window
{
    readonly CherryTree tree = new();
    readonly Picture mTargetIcon = Picture("ui/blank", Large);
    readonly Bar mProgressFG = Bar();
    readonly Button mButtonBox = new("ui/blank") { Width = 120 };
    readonly Text mText_2 = Text(size: Large);
    readonly Node mProgressGroup, mTextGroup;

    public Snowman2021Window() : base(
        "CollectActivityNoticeTitle1", Tree,
        new VideoOffer(VideoPlacement.snowman_2021_double, "leveldouble"), "Double", maxItems: 5) => FillScene(
        "cherry/landscape", EffectLayer("streak-air"),
        Plate(Cream, Paragraph("CherryBlossomFestivalDesc", Large).Wide()),
        new Node { Wide = true, Tall = true }.With(tree.In(Bottom)),
        mProgressGroup = Plate(Cream, mTargetIcon, mProgressFG, mButtonBox),
        mTextGroup = Plate(Cream, mText_2.Wide()),
        ButtonRow);
}
