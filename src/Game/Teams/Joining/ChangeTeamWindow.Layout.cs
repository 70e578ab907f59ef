namespace Cubegrove.Game.Teams;

partial class ChangeTeamWindow
{
    readonly TeamIcon mCurIcon = new(Large), mDestIcon = new(Large);
    readonly Text mTextCurTeamName = Heading(size: Normal), mTextDestTeamName = Heading(size: Normal);
    readonly TextButton mButtonYes = Button(Green, "Yes"), mButtonNo = Button(Red, "No");

    public ChangeTeamWindow() : base("AreYouSure") => Fill(
        Paragraph("ChangeTeamText_1"),
        Row(
            Side("ChangeTeamText_2", mCurIcon, mTextCurTeamName),
            Picture("ui/more", Normal),
            Side("ChangeTeamText_3", mDestIcon, mTextDestTeamName)).Wide(),
        Paragraph("ChangeTeamText_4", Large),
        Choice(mButtonNo, mButtonYes));

    static Picture Side(string say, TeamIcon icon, Text name) =>
        new Picture("ui/plate-cream") { Wide = true }.With(Column(Text(say, Small), icon, name).Gap(Small).Wide());
}
