namespace Cubegrove.Game.Teams;

/// <summary>Teams that the player could join.</summary>
public sealed class TeamJoin : Element
{
    readonly UIWarpContent<TeamJoinElement> mWarpContent = List<TeamJoinElement>();

    public TeamJoin(IReadOnlyList<(string Name, int Icon, int Members)> teams)
    {
        Tall = true;
        Fill(Column(Tabs("Join", "Search", "Create"), mWarpContent).Wide().Tall());
        mWarpContent.onInitializeItem = (row, place) => row.Show(teams[place].Name, teams[place].Icon, teams[place].Members);
        mWarpContent.RefreshList(teams.Count);
    }
}

/// <summary>One of them.</summary>
public sealed class TeamJoinElement : Element
{
    const int Most = 50;

    readonly TeamIcon mTeamIcon = new(Large);
    readonly Text mTextTeamName = Heading().Left();
    readonly Bar mTextMemberNum = Bar();
    readonly TextButton mButtonView = Button(Green, "View");

    public TeamJoinElement() => Fill(Plate(Cream, mTeamIcon, Column(mTextTeamName, Row(Picture("ui/player", Small), mTextMemberNum).Gap(Small).Wide()).Gap(Small).Wide(), mButtonView));

    public void Show(string name, int icon, int members)
    {
        mTeamIcon.Show(icon);
        mTextTeamName.Show(name);
        mTextMemberNum.Show(members, Most);
    }
}
