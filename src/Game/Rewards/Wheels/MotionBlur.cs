namespace Cubegrove.Game.Rewards;

/// <summary>Draws what turns fast as an eye sees it: in several places at once, each of them faint.</summary>
public sealed class MotionBlur : Node
{
    const int Exposures = 5;
    /// <summary>Degrees. Less than this between two frames looks smooth anyway.</summary>
    const float Visible = 2.5f;
    const float Faint = .42f;

    readonly Node turning;
    readonly bool covers;
    float swept;

    /// <param name="covers">It fills all of its room; else something shows between its parts.</param>
    public MotionBlur(Node turning, bool covers)
    {
        (this.turning, this.covers) = (turning, covers);
        Add(turning);
    }

    /// <param name="swept">How far it has turned since the last frame, in degrees.</param>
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
            // what covers those before it lets all of them count alike
            (turning.Turn, turning.Alpha) = (turn - swept * (Exposures - 1 - i) / Exposures, covers ? 1f / (i + 1) : Faint);
            turning.Draw(list);
        }
        (turning.Turn, turning.Alpha) = (turn, 1);
    }
}
