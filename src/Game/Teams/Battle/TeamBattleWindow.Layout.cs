using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

partial class TeamBattleWindow
{
    readonly Tabs pages = Tabs("TeamBattleTeamTab", "TeambattleMemberTab");
    readonly RankingList<TeamBattleTeamElement, BattleTeam> mScrollRect_Team;

    public TeamBattleWindow() : base("TeamBattleTittle", TeamBattleManager.Instance) => FillScene("battle/field", null,
        new Node { Wide = true, Height = 190 }.With(
            new Picture("battle/swords") { Width = 250 },
            Countdown.New(TeamBattleManager.Instance.GetRemainingSeconds).In(TopLeft),
            mButtonDetail.In(TopRight)),
        pages,
        Well(
            mScrollRect_Team = new((row, team) => row.Show(team, ShowTeam, ShowTeamPrize), static team => team.IsMine) { Most = 20 },
            mScrollRect_Member,
            mNoTeam).Tall(),
        mBottomGroup);
}
