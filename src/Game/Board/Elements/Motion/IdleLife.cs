namespace Cubegrove.Game.Board;

/// <summary>How a picture moves while its piece rests.</summary>
/// <param name="half">Half the height of the piece: its ground lies so far below the middle.</param>
public delegate void IdleLife(Node picture, float half, float time);

/// <summary>
/// Small movements that show what a piece is: alive, light, soft, full of something. They follow from the time alone and are worked out
/// when somebody looks: the game knows nothing of them, and without a window they cost nothing.
/// </summary>
static class IdleLives
{
    public static void Breathe(Node picture, float half, float time) => Press(picture, half, .02f * Wave(time, 2.6f));
    public static void Tremble(Node picture, float half, float time) => Press(picture, half, .035f * Wave(time, 1.1f));
    public static void Sway(Node picture, float half, float time) => Lean(picture, half, 3.5f * Wave(time, 3.4f));
    public static void Hang(Node picture, float half, float time) => Lean(picture, -half, 3 * Wave(time, 2.4f));
    public static void Drape(Node picture, float half, float time) => Lean(picture, -half, .9f * Wave(time, 3.8f));

    public static void Float(Node picture, float half, float time) =>
        (picture.Position, picture.Turn) = (new(0, .03f * Wave(time, 2.9f)), 2.5f * Wave(time, 4.1f));

    public static void Roll(Node picture, float half, float time) => picture.Position = new(.035f * Wave(time, 2.3f), 0);

    /// <summary>A heart's movement: two beats, and a rest.</summary>
    public static void Beat(Node picture, float half, float time) =>
        picture.Scale = new(1 + .06f * (Once(time, 1.6f, .22f) + Once(time + .3f, 1.6f, .22f)));

    /// <summary>Now and then it jumps.</summary>
    public static void Hop(Node picture, float half, float time)
    {
        var up = Once(time, 5.3f, .42f);
        Press(picture, half, -.08f * up);
        picture.Position.Y += .13f * up;
    }

    /// <summary>Now and then something stirs in it.</summary>
    public static void Rattle(Node picture, float half, float time) => Lean(picture, half, 4 * Once(time, 6.1f, .6f) * Wave(time, .15f));

    /// <summary>Leans now and then, so slowly that it takes a long look to see.</summary>
    public static void Creak(Node picture, float half, float time) => Lean(picture, half, 1.5f * Once(time, 13.7f, .5f) * Wave(time, .17f));

    /// <summary>The turn of one of several things that stir one after the other.</summary>
    public static float Stir(float time, int place) => 4 * Once(time - .35f * place + 10, 6.7f, .5f) * Wave(time, .26f);

    static float Wave(float time, float seconds) => MathF.Sin(time * MathF.Tau / seconds);

    /// <summary>Up to 1 and back to 0 in that length, and then 0 until so many seconds have passed.</summary>
    static float Once(float time, float every, float length) => time % every is var at && at < length ? MathF.Sin(at / length * MathF.PI) : 0;

    /// <summary>Lower and wider, or, below 0, higher and narrower; its ground stays.</summary>
    static void Press(Node picture, float half, float by) => (picture.Scale, picture.Position) = (new(1 + .7f * by, 1 - by), new(0, -half * by));

    /// <summary>About its ground; of what hangs, about its top.</summary>
    static void Lean(Node picture, float half, float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        (picture.Turn, picture.Position) = (degrees, new(-half * sin, half * (cos - 1)));
    }
}
