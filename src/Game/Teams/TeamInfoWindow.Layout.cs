using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

partial class TeamInfoWindow
{
    readonly TeamIcon mTeamIcon = new(Huge);
    readonly Text mTextTeamName = Heading(size: Huge).Left(), mTextTeamDesc = Text().Left(),
        mTextMemberNum = Label(Violet), mTextTeamScore_Num = Label(Violet), mTextWeeklyHelp_Num = Label(Violet), mTextRequiredLevel_Num = Label(Violet);
    readonly TextButton mButtonJoin = Button(Green, "Join", size: Large), mButtonLeave = Button(Red, "Leave"), mButtonEdit = Button(Blue, "Edit", "ui/pencil");
    readonly RankingList mContent;

    public TeamInfoWindow() : base("TeamInfo") => FillScene("team/country", null,
        Plate(Cream, mTeamIcon, Column(mTextTeamName, mTextTeamDesc, Row(mButtonEdit, mButtonLeave).In(Left)).Gap(Small).Wide()),
        Grid(4, Fact("Members", mTextMemberNum), Fact("TeamScore", mTextTeamScore_Num), Fact("WeeklyHelp", mTextWeeklyHelp_Num), Fact("RequiredLevel", mTextRequiredLevel_Num)),
        Well(mContent = new(static (row, member) => row.Show(member, "ui/heart", null, static (_, _) => { }))).Tall(),
        mButtonJoin);

    static Picture Fact(string say, Text value)
    {
        var caption = Label(Violet, say, Small);
        caption.Lines = 2;
        return new Picture("ui/plate-violet") { Wide = true }.With(Column(caption, value).Gap(Small));
    }
}
