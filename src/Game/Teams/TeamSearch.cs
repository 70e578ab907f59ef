namespace Cubegrove.Game.Teams;

/// <summary>Finds a team by its name.</summary>
public sealed class TeamSearch : Element
{
    readonly Tabs pages = Tabs("Join", "Search", "Create");
    readonly InputField mInputField_Entry = Input("PleaseEnterTeamName", limit: 11);
    readonly TextButton mButtonSearch = Button(Green, "Search");
    readonly UIWarpContent<TeamJoinElement> mWarpContent_Search = List<TeamJoinElement>();

    public TeamSearch(IReadOnlyList<(string Name, int Icon, int Members)> found)
    {
        (Tall, pages.Selected) = (true, 1);
        Fill(Column(pages, Plate(Violet, mInputField_Entry, mButtonSearch), mWarpContent_Search).Wide().Tall());
        mWarpContent_Search.onInitializeItem = (row, place) => row.Show(found[place].Name, found[place].Icon, found[place].Members);
        mWarpContent_Search.RefreshList(found.Count);
    }
}
