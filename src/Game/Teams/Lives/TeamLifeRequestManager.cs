using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Limits how often the player can ask the team for lives: once every four hours.</summary>
public sealed class TeamLifeRequestManager
{
    static readonly TimeSpan Pause = TimeSpan.FromMinutes(240);

    readonly Saved<DateTime> lastRequest = new("_KeyLifeRequestTime_TeamLifeRequest");

    public static TeamLifeRequestManager Instance => RunningGame.Get<TeamLifeRequestManager>();

    /// <summary>
    /// Returns the seconds until the next request, or -1 if the player can ask now. If the clock was set back, the pause begins anew.
    /// </summary>
    public int GetCooldownSecondsLeft()
    {
        if (lastRequest > HomeTime.Now) MarkRequestedNow();  // it was saved while the clock was ahead
        var left = lastRequest.Value + Pause - HomeTime.Now;
        return left > TimeSpan.Zero ? (int)left.TotalSeconds : -1;
    }

    public void MarkRequestedNow() => lastRequest.Value = HomeTime.Now;
}
