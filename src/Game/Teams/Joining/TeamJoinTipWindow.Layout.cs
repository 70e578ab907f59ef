namespace Cubegrove.Game.Teams;

partial class TeamJoinTipWindow
{
    readonly TextButton mButtonJoin = Button(Green, "Join", size: Large);

    public TeamJoinTipWindow() : base("JoinTeam") => Fill(
        new Picture("team/invitation") { Width = 500 },
        new TeamBenefits(),
        Buttons(mButtonJoin));
}
