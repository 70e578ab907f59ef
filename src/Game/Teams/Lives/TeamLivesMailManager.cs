using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Lives that team mates have sent. They stay in the player's mailbox until they are used.</summary>
public sealed class TeamLivesMailManager
{
    public static TeamLivesMailManager Instance => RunningGame.Get<TeamLivesMailManager>();

    /// <summary>The waiting lives, one mail for each.</summary>
    public IReadOnlyList<EmailData> GetRequests => VantrelHelper.Instance.GetEmailListByType(EmailType.TeamGiveLife);
}
