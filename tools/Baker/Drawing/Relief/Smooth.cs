namespace Cubegrove.Baker.Drawing.Relief;

static class Smooth
{
    /// <summary>Returns 0 up to "from" and 1 beyond "to", with a smooth transition. "from" can be larger than "to".</summary>
    public static float Step(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
