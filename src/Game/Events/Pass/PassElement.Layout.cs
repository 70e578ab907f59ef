namespace Cubegrove.Game.Events;

partial class PassElement
{
    const float Tallness = 166;

    /// <summary>The last row of the list is the bank.</summary>
    readonly BonusBankElement mBonusBankElement = new();
    readonly PassPrize mFree = new("free"), mCash = new("gold");
    readonly Picture mImage_Back = new("pass/here") { Floats = true, Wide = true, Tall = true }, mImage_V_Progress, mIndexBG;
    readonly Text mTextIndex;

    public PassElement()
    {
        Height = Tallness;
        Fill(
            mImage_Back,
            mImage_V_Progress = new("pass/rail") { Width = 34, Height = Tallness + 4, Floats = true },
            Row(mFree, mIndexBG = Picture("pass/stage", Large, mTextIndex = Label(Violet, size: Large)), mCash).Wide().Tall(),
            mBonusBankElement);
    }
}
