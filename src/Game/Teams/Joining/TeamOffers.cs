using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Teams;

/// <summary>List of teams from the server, with a loading indicator.</summary>
public sealed class TeamOffers : Node
{
    readonly UIWarpContent<TeamJoinElement> mScrollRect = List<TeamJoinElement>();
    readonly Picture mLoading = Loading();

    public TeamOffers()
    {
        (Wide, Tall, mLoading.Active) = (true, true, false);
        Add(mScrollRect, mLoading);
    }

    public IDraggable Scrolled => mScrollRect;

    /// <summary>Shows that a new list is being loaded. The old list stays visible until then.</summary>
    public void Await() => mLoading.Active = true;

    /// <param name="teams">New list, or null if the server didn't answer.</param>
    public void Take(IReadOnlyList<TeamBaseInfo>? teams)
    {
        mLoading.Active = false;
        if (teams == null) return;
        mScrollRect.onInitializeItem = (row, place) => row.Bind(teams[place]);
        mScrollRect.RefreshList(teams.Count, toStart: true);
    }

    protected override void OnHidden() => mLoading.Active = false;
}

/// <summary>Row of a team that can be joined.</summary>
public sealed class TeamJoinElement : Element
{
    readonly TeamIcon mTeamIcon = new(Large);
    readonly Text mTextTeamName = Heading().Left();
    readonly Bar mTextMemberNum = Bar();
    readonly TextButton mButtonView = Button(Green, "View");

    TeamBaseInfo? team;

    public TeamJoinElement() => Fill(Plate(Cream,
        mTeamIcon,
        Column(mTextTeamName, Row(Text("Capacity", Small), mTextMemberNum).Wide()).Gap(Small).Wide(),
        mButtonView));

    protected override void OnCreated()
    {
        mButtonView.OnTap(() =>
        {
            if (team is { id.Length: > 0 }) TeamInfoWindow.Open(team.id);
        });
    }

    public void Bind(TeamBaseInfo team)
    {
        this.team = team;
        mTeamIcon.Show(team.logo);
        mTextTeamName.Show(team.name);
        mTextMemberNum.Show(team.curMemberCount, team.maxMemberCount);
    }
}
