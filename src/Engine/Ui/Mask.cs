namespace Cubegrove.Engine.Ui;

/// <summary>
/// Openings through which other nodes are visible (see <see cref="Node.Through"/>). Rectangles are in the mask's own units,
/// upwards from its position.
/// </summary>
public sealed class Mask : Node
{
    public readonly List<Rect> Openings = [];
}
