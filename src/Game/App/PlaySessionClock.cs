namespace Cubegrove.Game.App;

/// <summary>Tells whether more than 30 seconds have passed since the last call of <see cref="Mark"/>.</summary>
public sealed class PlaySessionClock
{
    DateTime mark;

    public static PlaySessionClock Instance => RunningGame.Get<PlaySessionClock>();

    public void Mark() => mark = Clock.Now;
    public bool IsOver30Seconds() => (Clock.Now - mark).TotalSeconds > 30;
}
