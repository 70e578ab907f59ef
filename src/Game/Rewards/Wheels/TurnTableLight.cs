namespace Cubegrove.Game.Rewards;

/// <summary>
/// The lamps around a wheel. Normally the two halves light up in turn.
/// While the wheel turns, the lights run with it; when it stops, all flash.
/// </summary>
public sealed class TurnTableLight : Node
{
    const float Side = 610, Pause = .5f, Flash = .09f, PerLamp = 15;
    /// <summary>Speed of the lights relative to the wheel. At the same speed, they would seem to stand still.</summary>
    const double Slower = .35;

    readonly Picture mLight_1 = new("luck/wheel-lamps-1"), mLight_2 = new("luck/wheel-lamps-2");
    readonly Picture running = new("luck/wheel-lamps-run") { Seen = false };

    public TurnTableLight()
    {
        Floats = true;
        Width = Height = Side;
        Add(mLight_1, mLight_2, running);
    }

    protected override void OnShown() => Blink();

    void Blink()
    {
        StopTasks();
        Every(Pause, () => (mLight_1.Seen, mLight_2.Seen, running.Seen) = (!mLight_1.Seen, mLight_1.Seen, false));
    }

    /// <param name="angle">Angle of the wheel, in degrees.</param>
    public void RunWith(double angle)
    {
        StopTasks();
        (mLight_1.Seen, mLight_2.Seen, running.Seen) = (false, false, true);
        running.Turn = -PerLamp * (float)(Math.Floor(angle * Slower / PerLamp) % (360 / PerLamp));
    }

    public void FlashUp(float seconds)
    {
        running.Seen = false;
        Every(Flash, () => mLight_1.Seen = mLight_2.Seen = !mLight_1.Seen);
        After(seconds, Blink);
    }
}
