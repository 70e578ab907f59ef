using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Lives that team mates have sent. They lie in the player's mailbox until they are taken.</summary>
public sealed class TeamLivesMailManager
{
    public static TeamLivesMailManager Instance => RunningGame.Get<TeamLivesMailManager>();

    public IReadOnlyList<EmailData> GetRequests => VantrelHelper.Instance.GetEmailListByType(EmailType.TeamGiveLife);
}
