namespace Cubegrove.Game.Services;

partial class FeatureAndStrategyWidget
{
    const int LongestNumber = 9;

    readonly InputField mInputField_TotalOpenNum;
    readonly Text mText, mText_2;

    public FeatureAndStrategyWidget()
    {
        Fill(
            mInputField_TotalOpenNum = Input("", LongestNumber),
            Scroll(mText = Paragraph(size: Small).Left(), mText_2 = Paragraph(size: Small).Left()));
        BuildAs(Form.Page);
    }
}
