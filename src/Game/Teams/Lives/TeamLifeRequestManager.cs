using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Limits how often the player can ask the team for lives: once every four hours.</summary>
public sealed class TeamLifeRequestManager
{
    static readonly TimeSpan Pause = TimeSpan.FromMinutes(240);

    readonly Saved<DateTime> lastRequest = new("_KeyLifeRequestTime_TeamLifeRequest");

    public static TeamLifeRequestManager Instance => RunningGame.Get<TeamLifeRequestManager>();

    /// <summary>
    /// Returns the seconds until the next request, or -1 if the player can ask now. They can be more than the whole pause if the clock was
    /// set back. Otherwise, players could end the pause that way.
    /// </summary>
    public int GetCooldownSecondsLeft()
    {
        var left = lastRequest.Value + Pause - HomeTime.Now;
        return left > TimeSpan.Zero ? (int)left.TotalSeconds : -1;
    }

    public void MarkRequestedNow() => lastRequest.Value = HomeTime.Now;
}
