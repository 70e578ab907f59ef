using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>Base of windows that show how a team stands in an event, and in the end what the player has won.</summary>
public abstract class TeamEventWindow : StandingsWindow
{
    readonly TeamEventManager owner;
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonJoin = Button(Green, "Join", size: Large);
    protected readonly Node mBottomGroup;
    /// <summary>The members, and what each of them has brought.</summary>
    protected readonly RankingList<TeamMateRow, TeamMateLine> mScrollRect_Member;
    /// <summary>In place of it for who is in no team.</summary>
    protected readonly Node mNoTeam;

    protected TeamEventWindow(string title, TeamEventManager owner) : base(title, owner)
    {
        this.owner = owner;
        mBottomGroup = Buttons(mButtonClaim);
        mNoTeam = Column(new Picture("team/invitation") { Width = 500 }, Heading("TeamOpenBenifitDesc"), new TeamBenefits(), Buttons(mButtonJoin)).Wide();
        mScrollRect_Member = new((row, line) => row.Show(line, owner, ShowPrize), static line => line.Mate is { IsMe: true }) { Most = 52 };      // the largest team, and two lines between
    }

    protected override string Subject => VantrelHelper.Instance.TeamId;
    /// <summary>Everything that is left can be taken at once.</summary>
    protected virtual bool IsTimeToClaim => owner.IsEnded;
    /// <summary>What is said above those who have still to begin, and above those who came too late.</summary>
    protected abstract (string Idle, string Late) Headings { get; }

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonClaim.Clicked += Claim;
        mButtonJoin.OnTap(() => TeamDataManager.LeadToTeams(this));
    }

    protected override void OnShown()
    {
        mScrollRect_Member.IsWaiting = Subject != "";
        owner.RankingChanged += StopWaiting;                 // first: whoever refreshes the window then finds it done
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

    /// <summary>From the rules into the next level. Nothing else opens by itself any more.</summary>
    protected void Play() => Close(static () =>
    {
        LevelMapLoaded.Instance?.FinishChainStay();
        PlayLevel.Open();
    });
}
