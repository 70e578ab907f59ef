namespace Cubegrove.Game.App;

/// <summary>Knows whether half a minute has passed since something.</summary>
public sealed class PlaySessionClock
{
    DateTime mark;

    public static PlaySessionClock Instance => RunningGame.Get<PlaySessionClock>();

    public void Mark() => mark = Clock.Now;
    public bool IsOver30Seconds() => (Clock.Now - mark).TotalSeconds > 30;
}
