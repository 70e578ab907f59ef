namespace Cubegrove.Game.Teams;

partial class LeaveTeamWindow
{
    readonly TextButton mButtonYes = Button(Red, "Yes"), mButtonNo = Button(Green, "No");

    public LeaveTeamWindow() : base("LeaveTeam?")
    {
        Fill(Paragraph("LeaveTeamDesc", Large), Choice(mButtonYes, mButtonNo));
        AddPip();
    }
}
