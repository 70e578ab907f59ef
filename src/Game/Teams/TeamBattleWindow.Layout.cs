using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

partial class TeamBattleWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly Tabs pages = Tabs("TeamBattleTeamTab", "TeambattleMemberTab");
    readonly UIWarpContent<TeamRow> mScrollRect_Team = List<TeamRow>();
    readonly RankingList mScrollRect_Member = new(static (row, member) => row.Show(member, "ui/shield-large", null, static (_, _) => { }));
    readonly TeamRow mMyTeamElement = new();
    readonly Node mBottomGroup;
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large);

    public TeamBattleWindow() : base("TeamBattleTittle") => FillScene("battle/field", null,
        new Node { Wide = true, Height = 190 }.With(new Picture("battle/swords") { Width = 250 }, Countdown.New(static () => 200_000).In(TopLeft), mButtonDetail.In(TopRight)),
        pages,
        Well(mScrollRect_Team, mScrollRect_Member).Tall(),
        mMyTeamElement,
        mBottomGroup = Buttons(mButtonClaim));
}
