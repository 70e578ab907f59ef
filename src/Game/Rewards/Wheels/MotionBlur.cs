namespace Cubegrove.Game.Rewards;

/// <summary>Adds motion blur to a node that turns fast, by drawing it several times at different angles, partly transparent.</summary>
public sealed class MotionBlur : Node
{
    /// <summary>How many times the node is drawn.</summary>
    const int Copies = 5;
    /// <summary>Degrees per frame from which blur is drawn. Slower movements look smooth without it.</summary>
    const float MinBlurredStep = 2.5f;
    /// <summary>Opacity of each copy if the node has gaps.</summary>
    const float CopyAlpha = .42f;

    readonly Node turning;
    readonly bool isSolid;
    float step;

    /// <param name="isSolid">False if the node has gaps through which the background is visible.</param>
    public MotionBlur(Node turning, bool isSolid)
    {
        (this.turning, this.isSolid) = (turning, isSolid);
        Add(turning);
    }

    /// <param name="step">Degrees that the node has turned since the last frame.</param>
    public void SetAngle(float turn, float step) => (turning.Turn, this.step) = (turn, step);

    protected override void DrawChildren(DrawList list)
    {
        if (MathF.Abs(step) < MinBlurredStep)
        {
            base.DrawChildren(list);
            return;
        }
        var turn = turning.Turn;
        for (var i = 0; i < Copies; i++)
        {
            // each copy partly covers the earlier ones: with decreasing opacity, all are equally visible in the end
            (turning.Turn, turning.Alpha) = (turn - step * (Copies - 1 - i) / Copies, isSolid ? 1f / (i + 1) : CopyAlpha);
            turning.Draw(list);
        }
        (turning.Turn, turning.Alpha) = (turn, 1);
    }
}
