namespace Cubegrove.Game.Events;

partial class PassElement
{
    public const float PlayerDepth = -1;

    const float RowHeight = 166, RailWidth = 34, PlayerWidth = 64, PlayerHeightOnBank = 50;

    /// <summary>Shown instead of the prizes in the last row of the list.</summary>
    public readonly BonusBankElement mBonusBankElement = new();
    readonly PassPrize mFree = new(PassManager.Instance.Free), mCash = new(PassManager.Instance.Golden);
    readonly Picture mImage_Back = new Picture("pass/here").Wide().Tall();
    readonly Picture mLine_Top = FrameBar().At(Top, over: 0), mLine_Bottom = FrameBar().At(Bottom, over: 0);
    readonly Picture mImage_V_Progress = new Picture("pass/rail-full") { Width = RailWidth }.At(Top, over: 2);
    readonly Button mIndexBG = PictureButton("pass/stage", Large);
    readonly Text mTextIndex = Label(Violet, size: Large);
    /// <summary>Portrait that marks how far the player has come. Drawn over the neighbouring rows.</summary>
    readonly Portrait mPlayer = new Portrait(Normal) { IgnoresTaps = true, Depth = PlayerDepth }.At(Top, over: PlayerWidth / 2);

    public PassElement()
    {
        Height = RowHeight;
        Fill(
            mImage_Back, mLine_Top, mLine_Bottom,
            new Picture("pass/rail") { Width = RailWidth, Height = RowHeight + 4, Floats = true }, mImage_V_Progress,
            Row(mFree, mIndexBG.With(mTextIndex), mCash).Wide().Tall(),
            mBonusBankElement, mPlayer);
    }

    static Picture FrameBar() => new("pass/line") { Wide = true, Height = 9 };
}
