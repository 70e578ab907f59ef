using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

/// <summary>Teams collect shields against each other.</summary>
[Draft]
public sealed partial class TeamBattleWindow : WindowBase
{
    IReadOnlyList<Ranked> members = [];

    protected override void OnCreated() => pages.Chosen += ShowPage;

    public void Show(IReadOnlyList<(string Name, int Icon, int Score)> teams, int mine, IReadOnlyList<Ranked> members)
    {
        mScrollRect_Team.onInitializeItem = (row, place) => Fill(row, place);
        mScrollRect_Team.RefreshList(teams.Count);
        Fill(mMyTeamElement, mine);
        this.members = members;
        ShowPage(0);
        ShowClaim(false);

        void Fill(TeamRow row, int place) => row.Show(place, teams[place].Name, teams[place].Icon, teams[place].Score, "ui/shield-large", place == mine, hasPrize: place < 10);
    }

    /// <summary>The teams, or the members of the player's own one.</summary>
    public void ShowPage(int page)
    {
        pages.Selected = page;
        (mScrollRect_Team.Active, mMyTeamElement.Active, mScrollRect_Member.Active) = (page == 0, page == 0, page == 1);
        if (page == 1) mScrollRect_Member.Show(members);
    }

    /// <summary>When it is over and something waits, there is no other way out.</summary>
    public void ShowClaim(bool waits)
    {
        (mBottomGroup.Active, mButtonClose.Active) = (waits, !waits);
        if (waits) GameUtils.SlideIn(mBottomGroup, new(0, -500), delay: .3f);
    }
}
