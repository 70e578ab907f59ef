namespace Cubegrove.Game.Rankings;

partial class MainGroup_Ranking
{
    readonly Tabs mButtonKinds = Tabs("Players", "Teams"), mButtonScopes = Tabs("Global", "Local");
    readonly PlaceList<MainGroup_Ranking_Level_Element> mPlayers_Object = new();
    readonly PlaceList<MainGroup_Ranking_Team_Element> mTeams_Object = new() { Active = false };
    readonly MainGroup_Ranking_TopBottom mTopBottom_Players, mTopBottom_Teams;
    readonly MissingRanking mMissing = new();
    readonly Bubble mToViewTeam = new();

    public MainGroup_Ranking()
    {
        mPlayers_Object.View.Add(mTopBottom_Players = new(mPlayers_Object.Rows));
        mTeams_Object.View.Add(mTopBottom_Teams = new(mTeams_Object.Rows));
        var ribbon = new Picture("ui/ribbon-red") { Width = 420 }.With(Label(Violet, "Rank", Huge)).In(Bottom);
        var cup = new Picture("ui/cup") { Width = 130 };
        var header = new Node { Height = 168 }.With(new Picture("ui/laurels") { Width = 420 }, cup, ribbon);
        Add(new Backdrop("rank/landscape") { BlocksTaps = true }.In(Top));
        Fill(Column(
            header,
            Row(mButtonKinds, mButtonScopes).Wide(),
            Well(mPlayers_Object, mTeams_Object, mMissing).Tall()).Wide().Tall());
        Add(mToViewTeam);
    }
}
