using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>Base of the windows that show the standings of a team event, and at its end the prizes of the player.</summary>
public abstract class TeamEventWindow : StandingsWindow
{
    readonly TeamEventManager owner;
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonJoin = Button(Green, "Join", size: Large);
    protected readonly Node mBottomGroup;
    /// <summary>Members of the team with their points.</summary>
    protected readonly RankingList<TeamMateRow, TeamMateLine> mScrollRect_Member;
    /// <summary>Shown instead of the list to players without a team.</summary>
    protected readonly Node mNoTeam;

    protected TeamEventWindow(string title, TeamEventManager owner) : base(title, owner)
    {
        this.owner = owner;
        mBottomGroup = Buttons(mButtonClaim);
        mNoTeam = Column(
            new Picture("team/invitation") { Width = 500 },
            Heading("TeamOpenBenifitDesc"),
            new TeamBenefits(),
            Buttons(mButtonJoin)).Wide();
        mScrollRect_Member = new((row, line) => row.Show(line, owner, ShowPrize), static line => line.Mate is { IsMe: true })
        {
            Most = 52,                                       // the largest team and two headings
        };
    }

    protected override string Subject => VantrelHelper.Instance.TeamId;
    /// <summary>True from the time on at which one button claims all remaining prizes.</summary>
    protected virtual bool IsTimeToClaim => owner.IsEnded;
    /// <summary>Keys of the headings above the members without points, and above those who joined too late.</summary>
    protected abstract (string Idle, string Late) Headings { get; }

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonClaim.Clicked += Claim;
        mButtonJoin.OnTap(TeamDataManager.SwitchToTeamPage);
    }

    protected override void OnShown()
    {
        mScrollRect_Member.IsWaiting = Subject != "";
        owner.RankingChanged += StopWaiting;                 // must come before the handler that refreshes the window
        base.OnShown();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        owner.RankingChanged -= StopWaiting;
    }

    void StopWaiting() => mScrollRect_Member.IsWaiting = false;

    protected override void Refresh()
    {
        base.Refresh();
        mNoTeam.Active = Subject == "";
        var waits = IsTimeValid && IsTimeToClaim && owner.CanClaimPrize;
        if (waits && !mBottomGroup.Active) GameUtils.SlideIn(mBottomGroup, new(0, -500), delay: .3f);
        (mBottomGroup.Active, mButtonClose.Active, mButtonDetail.Active) = (waits, !waits, !waits && !owner.IsEnded);
    }

    protected void ShowMembers()
    {
        var (idle, late) = Headings;
        List<TeamMateLine> lines = [];
        foreach (var group in owner.Ranking.GroupBy(static mate => mate.Status))
        {
            if (group.Key != TeamEventStatus.normal) lines.Add(new(null, group.Key == TeamEventStatus.no_join ? late : idle));
            lines.AddRange(group.Select(static mate => new TeamMateLine(mate)));
        }
        mScrollRect_Member.Show(lines);
    }

    protected void Play() => Close(PlayLevel.Open);
}
