namespace Cubegrove.Game.Teams;

partial class TeamLivesJoinWindow
{
    readonly Text mTextJoinATeam = Paragraph(size: Large);
    readonly TextButton mButtonJoin = Button(Green, "Join", size: Large);

    public TeamLivesJoinWindow() : base("FreeLives") => Fill(
        new Picture("team/invitation") { Width = 500 },
        mTextJoinATeam,
        Buttons(mButtonJoin));
}
