namespace Cubegrove.Game.Rewards;

/// <summary>
/// The lamps around a wheel. While the wheel stands still, every other lamp is lit, in turn.
/// While it turns, the lights run around with it. When it stops, all lamps flash.
/// </summary>
public sealed class TurnTableLight : Node
{
    const float Side = 610, BlinkSeconds = .5f, FlashSeconds = .09f, DegreesPerLamp = 15;
    /// <summary>Speed of the lights relative to the wheel. At the same speed, they would seem to stand still.</summary>
    const double RelativeSpeed = .35;

    readonly Picture mLight_1 = new("luck/wheel-lamps-1"), mLight_2 = new("luck/wheel-lamps-2");
    readonly Picture running = new("luck/wheel-lamps-run") { IsVisible = false };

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
        Every(BlinkSeconds, () =>
            (mLight_1.IsVisible, mLight_2.IsVisible, running.IsVisible) = (!mLight_1.IsVisible, mLight_1.IsVisible, false));
    }

    /// <param name="angle">Angle of the wheel, in degrees.</param>
    public void RunWith(double angle)
    {
        StopTasks();
        (mLight_1.IsVisible, mLight_2.IsVisible, running.IsVisible) = (false, false, true);
        running.Turn = -DegreesPerLamp * (float)(Math.Floor(angle * RelativeSpeed / DegreesPerLamp) % (360 / DegreesPerLamp));
    }

    public void FlashUp(float seconds)
    {
        running.IsVisible = false;
        Every(FlashSeconds, () => mLight_1.IsVisible = mLight_2.IsVisible = !mLight_1.IsVisible);
        After(seconds, Blink);
    }
}
