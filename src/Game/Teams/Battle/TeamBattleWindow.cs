namespace Cubegrove.Game.Teams;

/// <summary>All teams in the battle, and what each member of the player's own one has won for it.</summary>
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
        (mScrollRect_Team.Active, mScrollRect_Member.Active, mScrollRect_Team.IsWaiting) = (pages.Selected == 0, pages.Selected == 1, mScrollRect_Member.IsWaiting);
        if (mScrollRect_Team.Active) mScrollRect_Team.Show(TeamBattleManager.Instance.TeamRanking); else ShowMembers();
    }

    /// <summary>The teams, or the members of the player's own one. They are there at once: only who opens the window sees them come.</summary>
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
