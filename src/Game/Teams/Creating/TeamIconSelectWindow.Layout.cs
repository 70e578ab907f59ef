namespace Cubegrove.Game.Teams;

partial class TeamIconSelectWindow
{
    readonly UIWarpContent<TeamIconSelectElement> mWarpContent = List<TeamIconSelectElement>(perLine: 4);

    public TeamIconSelectWindow() : base("ChooseLogo") => Fill(Well(mWarpContent).Tall());
}
