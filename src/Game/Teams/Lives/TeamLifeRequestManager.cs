namespace Cubegrove.Game.Teams;

/// <summary>The player may ask the team for lives every four hours.</summary>
public sealed class TeamLifeRequestManager
{
    static readonly TimeSpan Pause = TimeSpan.FromMinutes(240);

    readonly Saved<DateTime> lastRequest = new("_KeyLifeRequestTime_TeamLifeRequest");

    public static TeamLifeRequestManager Instance => RunningGame.Get<TeamLifeRequestManager>();

    /// <summary>-1 when the player may.</summary>
    public int GetCooldownSecondsLeft() => lastRequest.Value + Pause - Clock.Now is var left && left > TimeSpan.Zero ? (int)left.TotalSeconds : -1;

    public void MarkRequestedNow() => lastRequest.Value = Clock.Now;
}
