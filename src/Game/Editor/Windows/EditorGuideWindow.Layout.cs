namespace Cubegrove.Game.Editor;

partial class EditorGuideWindow
{
    readonly Text mText = Text(size: Large);
    readonly Speech mTextBG;
    readonly NumberField mInputField_X = new("ui/more", "X"), mInputField_Y = new("ui/plus", "Y");

    public EditorGuideWindow()
    {
        mTextBG = Speech(mText);
        mTextBG.Width = 680;
        FillStage(
            mTextBG.In(Middle),
            new Picture("ui/plate-cream") { Wide = true, BlocksTaps = true }.With(Column(
                Grid(2, mInputField_X, mInputField_Y),
                Grid(3,
                    new ToolButton("ui/pencil", "多语言文字", OnTextClick),
                    new ToolButton("ui/save", "保存", () => Save()),
                    new ToolButton("ui/close", "取消", () => Close()))).Wide()).In(Bottom));
    }
}
