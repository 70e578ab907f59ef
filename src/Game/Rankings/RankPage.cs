using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Rankings;

/// <summary>The best players and teams, of the world or of the player's country.</summary>
public sealed class RankPage : Element
{
    readonly Tabs kinds = Tabs("Players", "Teams"), scopes = Tabs("Global", "Local");
    readonly UIWarpContent<MainGroup_Ranking_Level_Element> mPlayers = List<MainGroup_Ranking_Level_Element>();
    readonly UIWarpContent<TeamRow> mTeams = List<TeamRow>();
    readonly MainGroup_Ranking_Level_Element mSelfElement = new();

    public RankPage()
    {
        Tall = true;
        Fill(Column(
            new Node { Height = 168 }.With(new Picture("ui/laurels") { Width = 420 }, new Picture("ui/cup") { Width = 130 }, new Picture("ui/ribbon-red") { Width = 420 }.With(Label(Violet, "Rank", Huge)).In(Bottom)),
            Row(kinds, scopes).Wide(),
            Well(mPlayers, mTeams).Tall(),
            mSelfElement).Wide().Tall());
    }

    public void Show(IReadOnlyList<RankRow> players, int own)
    {
        mTeams.Active = false;
        mPlayers.onInitializeItem = (row, place) => row.Show(players[place], place == own);
        mPlayers.RefreshList(players.Count);
        mSelfElement.Show(players[own], isMe: true);
    }

    public void ShowTeams(IReadOnlyList<(string Name, int Icon, int Score)> teams)
    {
        (mPlayers.Active, mSelfElement.Active, kinds.Selected) = (false, false, 1);
        mTeams.onInitializeItem = (row, place) => row.Show(place, teams[place].Name, teams[place].Icon, teams[place].Score, "ui/star", isMine: place == 4, hasPrize: false);
        mTeams.RefreshList(teams.Count);
    }
}
