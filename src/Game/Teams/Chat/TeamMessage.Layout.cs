namespace Cubegrove.Game.Teams;

partial class TeamMessage
{
    const int LongestLine = 150;

    readonly TeamIcon mTeamIcon = new();
    readonly Text mTextTeamName = Label(Violet, size: Large).Left(), mText_CountDown = Label(Grey);
    readonly TextButton mButtonTeamInfo = Button(Blue, "TeamInfo"), mButton_RequestLive = Button(Red, "Request", "ui/heart");
    readonly Button mButton_RequestLive_Interval;
    readonly Scroll mScrollRect = new() { Wide = true, Tall = true };
    readonly Flow mContent = Column().Wide();
    readonly InputField mInputField_Desc = Input("Message", LongestLine).ForTexts();

    public TeamMessage()
    {
        Tall = true;
        mInputField_Desc.StaysOpen = true;
        mButton_RequestLive_Interval = new Button("ui/button-grey") { Pad = new(12, 0) }
            .With(Column(Label(Grey, "AskLives", Small), mText_CountDown).Gap(Small));
        Fill(Column(
            Plate(Violet, mTeamIcon, mTextTeamName, mButtonTeamInfo),
            new Picture("team/board") { Wide = true, Tall = true }.With(mScrollRect.With(mContent)),
            Plate(Violet, mInputField_Desc, mButton_RequestLive, mButton_RequestLive_Interval)).Wide().Tall());
    }
}
