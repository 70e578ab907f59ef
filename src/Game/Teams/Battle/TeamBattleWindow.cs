namespace Cubegrove.Game.Teams;

/// <summary>Shows the standings of the team battle: all teams on one page, the members of the player's team on the other.</summary>
public sealed partial class TeamBattleWindow : TeamEventWindow
{
    protected override Action Detail => () => PanelHelper.ShowPanel<TeamBattleJoinWindow>(window => window.Setup(Play));
    protected override (string, string) Headings => ("TeamBattleNoContribution", "TeamBattleNotParticipate");

    protected override void OnCreated()
    {
        base.OnCreated();
        pages.Chosen += ShowPage;
    }

    protected override void OnShown()
    {
        mScrollRect_Team.SlidesIn = mScrollRect_Member.SlidesIn = true;
        base.OnShown();
    }

    protected override void Refresh()
    {
        base.Refresh();
        pages.Active = Subject != "";
        (mScrollRect_Team.Active, mScrollRect_Member.Active) = (pages.Selected == 0, pages.Selected == 1);
        mScrollRect_Team.IsWaiting = mScrollRect_Member.IsWaiting;
        if (mScrollRect_Team.Active) mScrollRect_Team.Show(TeamBattleManager.Instance.TeamRanking); else ShowMembers();
    }

    /// <summary>Shows page 0 with the teams, or page 1 with the members. The rows are animated only when the window opens.</summary>
    public void ShowPage(int page)
    {
        mScrollRect_Team.SlidesIn = mScrollRect_Member.SlidesIn = false;
        pages.Selected = page;
        Refresh();
    }

    void ShowTeam(Node row, BattleTeam team)
    {
        PlayClick();
        var view = Button(Blue, "ViewTeam");
        view.OnTap(() =>
        {
            mBubble.Active = false;
            TeamInfoWindow.Open(team.Id);
        });
        mBubble.Show(row, view);
    }

    void ShowTeamPrize(Node prize)
    {
        PlayClick();
        mBubble.Show(prize, Text("TeamBattleRewardDesc"));
    }
}
