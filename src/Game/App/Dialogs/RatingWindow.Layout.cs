namespace Cubegrove.Game.App;

partial class RatingWindow
{
    readonly RatingGoodBadWidget mGoodBad;
    readonly RatingFiveStarWidget mFiveStar;

    public RatingWindow() : base("Rate") => Fill(
        mGoodBad = new(this),
        mFiveStar = new(this));
}

partial class RatingGoodBadWidget
{
    readonly Button mButtonGood, mButtonBad, mButtonHasRate;

    public RatingGoodBadWidget(RatingWindow root)
    {
        mRoot = root;
        Fill(Column(
            Picture("ui/heart", Huge),
            Paragraph("rateText2", Large),
            Choice(mButtonGood = Button(Green, "Good"), mButtonBad = Button(Blue, "Bad")),
            mButtonHasRate = Link("HasRate")).Wide());
    }
}

partial class RatingFiveStarWidget
{
    readonly Button[] mStarBgList;
    readonly Button mButtonRate;

    public RatingFiveStarWidget(RatingWindow root)
    {
        mRoot = root;
        Fill(Column(
            Paragraph("ClickTheStar", Large),
            Row(mStarBgList = [.. Enumerable.Range(0, MaxStars).Select(_ => PictureButton("ui/star", Large))]),
            Buttons(mButtonRate = Button(Green, "Rate", size: Large))).Wide());
    }
}
