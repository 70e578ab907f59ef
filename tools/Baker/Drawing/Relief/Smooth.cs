namespace Cubegrove.Baker.Drawing.Relief;

static class Smooth
{
    /// <summary>0 before the first place, 1 from the second on, soft in between. They may stand in either order.</summary>
    public static float Step(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
