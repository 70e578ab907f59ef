using System.Numerics;
namespace Cubegrove.Game.Tutorials;

/// <summary>Arrow that bounces above something that should be tapped. The position of the node is the arrow's tip.</summary>
public sealed class GuideArrow : Node
{
    const float Size = 110, High = 22;

    readonly Picture arrow = new("guide/arrow") { Width = Size, Floats = true, Anchor = new(.5f, 1) };

    public GuideArrow()
    {
        (Floats, Anchor) = (true, default);                  // positioned in coordinates of the stage
        Add(arrow);
    }

    /// <summary>Area of the stage that the arrow covers while it bounces.</summary>
    public Rect Reach => new(OnStage - new Vector2(Size / 2, Size + High), new(Size, Size + High));

    protected override void OnShown() => arrow.MoveYTo(High, .35f).Ease(Ease.OutSine).Swing();

    protected override void OnHidden()
    {
        arrow.KillTweens();
        arrow.Position = default;
    }
}
