using Cubegrove.Game.Events;
namespace Cubegrove.Game.Rankings;

public sealed class StarCollectActivityWindow() : ContestWindow("StarTournament", StarCollectActivityManager.Instance)
{
    protected override string[] Rules => ["ActivityRules_Star_1", "ActivityRules_Star_2", "ActivityRules_33", "ActivityRules_44"];
    protected override Node[] Invitation => [Paragraph("CollectActivityUnLogIn_Text_Star_1", Large)];
}

/// <summary>Invites players who haven't won a star in the contest yet.</summary>
public sealed class StarCollectNoticeWindow() : InvitationWindow("StarTournament", "rank/invitation", Contest)
{
    static StarContestManager Contest =>
        NoviceStarCompetitionManager.Instance is { IsValid: true } novice ? novice : StarCollectActivityManager.Instance;

    protected override string Rules => "StarTournamentDesc";

    protected override void OnShown()
    {
        base.OnShown();
        Contest.ShowCounter.Add();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        Contest.Renew();
    }
}
