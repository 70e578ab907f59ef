namespace Cubegrove.Game.Board;

/// <summary>Sets the pose of a picture for an animation that runs while its piece rests.</summary>
/// <param name="half">Half the height of the piece, which is the distance from its centre to its bottom.</param>
/// <param name="time">Time in seconds.</param>
public delegate void IdleAnimation(Node picture, float half, float time);

/// <summary>
/// Small animations of resting pieces, such as breathing or floating. The pose depends only on the time and is calculated when a piece is
/// drawn. The animations therefore need no time on boards that aren't drawn, and can't affect the rules.
/// </summary>
static class IdleAnimations
{
    public static void Breathe(Node picture, float half, float time) => Press(picture, half, .02f * Wave(time, 2.6f));
    public static void Tremble(Node picture, float half, float time) => Press(picture, half, .035f * Wave(time, 1.1f));
    public static void Sway(Node picture, float half, float time) => Lean(picture, half, 3.5f * Wave(time, 3.4f));
    public static void Hang(Node picture, float half, float time) => Lean(picture, -half, 3 * Wave(time, 2.4f));
    public static void Drape(Node picture, float half, float time) => Lean(picture, -half, .9f * Wave(time, 3.8f));

    public static void Float(Node picture, float half, float time) =>
        (picture.Position, picture.Turn) = (new(0, .03f * Wave(time, 2.9f)), 2.5f * Wave(time, 4.1f));

    public static void Roll(Node picture, float half, float time) => picture.Position = new(.035f * Wave(time, 2.3f), 0);

    /// <summary>Pulses like a heart: two beats and a pause.</summary>
    public static void Beat(Node picture, float half, float time) =>
        picture.Scale = new(1 + .06f * (Once(time, 1.6f, .22f) + Once(time + .3f, 1.6f, .22f)));

    /// <summary>Jumps every few seconds.</summary>
    public static void Hop(Node picture, float half, float time)
    {
        var up = Once(time, 5.3f, .42f);
        Press(picture, half, -.08f * up);
        picture.Position.Y += .13f * up;
    }

    /// <summary>Shakes every few seconds, as if something moved inside.</summary>
    public static void Rattle(Node picture, float half, float time) => Lean(picture, half, 4 * Once(time, 6.1f, .6f) * Wave(time, .15f));

    /// <summary>Shakes slightly and rarely.</summary>
    public static void Creak(Node picture, float half, float time) => Lean(picture, half, 1.5f * Once(time, 13.7f, .5f) * Wave(time, .17f));

    /// <summary>Returns the angle, in degrees, for one of several parts that shake one after the other.</summary>
    /// <param name="place">Index of the part.</param>
    public static float Stir(float time, int place) => 4 * Once(time - .35f * place + 10, 6.7f, .5f) * Wave(time, .26f);

    static float Wave(float time, float seconds) => MathF.Sin(time * MathF.Tau / seconds);

    /// <summary>
    /// Returns the strength of a repeated pulse, which rises from 0 to 1 and falls back to 0. Between two pulses it is 0.
    /// </summary>
    /// <param name="every">Seconds between the starts of two pulses.</param>
    /// <param name="length">Duration of a pulse in seconds.</param>
    static float Once(float time, float every, float length) =>
        time % every is var at && at < length ? MathF.Sin(at / length * MathF.PI) : 0;

    /// <summary>Flattens the picture, or stretches it if the value is negative. Its bottom stays in place.</summary>
    static void Press(Node picture, float half, float by) =>
        (picture.Scale, picture.Position) = (new(1 + .7f * by, 1 - by), new(0, -half * by));

    /// <summary>Turns the picture around its bottom, or around its top if <paramref name="half"/> is negative.</summary>
    static void Lean(Node picture, float half, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        (picture.Turn, picture.Position) = (degrees, new(-half * sin, half * (cos - 1)));
    }
}
