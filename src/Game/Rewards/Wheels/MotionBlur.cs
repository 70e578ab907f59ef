namespace Cubegrove.Game.Rewards;

/// <summary>Draws a fast turning node with motion blur: several times at different angles, each of them partly transparent.</summary>
public sealed class MotionBlur : Node
{
    const int Exposures = 5;
    /// <summary>Degrees between two frames from which blur is drawn. Smaller steps look smooth without it.</summary>
    const float Visible = 2.5f;
    const float Faint = .42f;

    readonly Node turning;
    readonly bool covers;
    float swept;

    /// <param name="covers">True if the node fills its whole area; false if something behind it is visible between its parts.</param>
    public MotionBlur(Node turning, bool covers)
    {
        (this.turning, this.covers) = (turning, covers);
        Add(turning);
    }

    /// <param name="swept">Degrees that the node has turned since the last frame.</param>
    public void StandAt(float turn, float swept) => (turning.Turn, this.swept) = (turn, swept);

    protected override void DrawChildren(DrawList list)
    {
        if (MathF.Abs(swept) < Visible)
        {
            base.DrawChildren(list);
            return;
        }
        var turn = turning.Turn;
        for (var i = 0; i < Exposures; i++)
        {
            // decreasing opacity gives all layers the same weight, because each covers those before it
            (turning.Turn, turning.Alpha) = (turn - swept * (Exposures - 1 - i) / Exposures, covers ? 1f / (i + 1) : Faint);
            turning.Draw(list);
        }
        (turning.Turn, turning.Alpha) = (turn, 1);
    }
}
