namespace Cubegrove.Engine.Ui;

/// <summary>
/// Hides other nodes except where they lie behind one of its openings. A node is assigned to a mask with
/// <see cref="Node.Through"/>. The rectangles are relative to the mask's position, with y growing upwards.
/// </summary>
public sealed class Mask : Node
{
    public readonly List<Rect> Openings = [];
}
