namespace Cubegrove.Game.Events;

partial class PassElement
{
    public const float PlayerDepth = -1;

    const float Tallness = 166, RailWidth = 34, PlayerWidth = 64, OnBank = 50;

    /// <summary>The last row of the list is the bank.</summary>
    public readonly BonusBankElement mBonusBankElement = new();
    readonly PassPrize mFree = new(PassManager.Instance.Free), mCash = new(PassManager.Instance.Golden);
    readonly Picture mImage_Back = new Picture("pass/here").Wide().Tall(), mLine_Top = Bolt().At(Top, over: 0), mLine_Bottom = Bolt().At(Bottom, over: 0);
    readonly Picture mImage_V_Progress = new Picture("pass/rail-full") { Width = RailWidth }.At(Top, over: 2);
    readonly Button mIndexBG = PictureButton("pass/stage", Large);
    readonly Text mTextIndex = Label(Violet, size: Large);
    /// <summary>The player, between the last stage that was reached and the next. It lies over its neighbours.</summary>
    readonly Portrait mPlayer = new Portrait(Normal) { IsNumb = true, Depth = PlayerDepth }.At(Top, over: PlayerWidth / 2);


    public PassElement()
    {
        Height = Tallness;
        Fill(
            mImage_Back, mLine_Top, mLine_Bottom,
            new Picture("pass/rail") { Width = RailWidth, Height = Tallness + 4, Floats = true }, mImage_V_Progress,
            Row(mFree, mIndexBG.With(mTextIndex), mCash).Wide().Tall(),
            mBonusBankElement, mPlayer);
    }

    static Picture Bolt() => new("pass/line") { Wide = true, Height = 9 };
}
