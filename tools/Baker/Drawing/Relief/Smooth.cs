using System.Numerics;
namespace Cubegrove.Baker.Drawing.Relief;

static class Smooth
{
    /// <summary>Returns 0 up to "from" and 1 beyond "to", with a smooth transition. "from" can be larger than "to".</summary>
    public static float Step(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Does the same for several values.</summary>
    public static Vector<float> Step(float from, float to, Vector<float> at)
    {
        var t = Vector.Clamp((at - new Vector<float>(from)) / (to - from), Vector<float>.Zero, Vector<float>.One);
        return t * t * (new Vector<float>(3) - 2 * t);
    }
}
