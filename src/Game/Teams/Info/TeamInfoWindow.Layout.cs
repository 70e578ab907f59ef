namespace Cubegrove.Game.Teams;

partial class TeamInfoWindow
{
    readonly TeamIcon mTeamIcon = new(Huge);
    readonly Text
        mTextTeamName = Heading(size: Huge).Left(),
        mTextTeamDesc = Text().Left(),
        mTextMemberNum = Label(Violet),
        mTextTeamScore_Num = Label(Violet),
        mTextWeeklyHelp_Num = Label(Violet),
        mTextRequiredLevel_Num = Label(Violet),
        mTextTeamType_Value = Label(Violet);
    readonly TextButton
        mButtonJoin = Button(Green, "Join", size: Large),
        mButtonLeave = Button(Red, "Leave"),
        mButtonEdit = Button(Blue, "Edit", "ui/pencil");
    readonly UIWarpContent<TeamMemberElement> mContent = List<TeamMemberElement>();
    readonly Node mTopGroup, mBottomGroup;
    readonly Picture mLoading = Loading();

    public TeamInfoWindow() : base("TeamInfo")
    {
        mTextTeamDesc.Lines = 2;
        FillScene("team/landscape", null,
            mTopGroup = Column(
                Plate(Cream, mTeamIcon, Column(mTextTeamName, mTextTeamDesc, Row(mButtonEdit, mButtonLeave).In(Left)).Gap(Small).Wide()),
                Grid(
                    5,
                    Fact("Members", mTextMemberNum),
                    Fact("TeamScore", mTextTeamScore_Num),
                    Fact("WeeklyHelp", mTextWeeklyHelp_Num),
                    Fact("TeamType", mTextTeamType_Value),
                    Fact("RequiredLevel", mTextRequiredLevel_Num))).Wide(),
            Well(mContent, mLoading).Tall(),
            mBottomGroup = Buttons(mButtonJoin));
    }

    static Picture Fact(string say, Text value)
    {
        var caption = Label(Violet, say, Small);
        caption.Lines = 2;
        return new Picture("ui/plate-violet") { Wide = true }.With(Column(caption, value).Gap(Small));
    }
}
