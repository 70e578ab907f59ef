using System.Numerics;
namespace Cubegrove.Game.Tutorials;

/// <summary>Arrow that bounces above a button that the player should tap. The position of the node is the tip of the arrow.</summary>
public sealed class GuideArrow : Node
{
    const float Size = 110, BounceHeight = 22;

    readonly Picture arrow = new("guide/arrow") { Width = Size, Floats = true, Anchor = new(.5f, 1) };

    public GuideArrow()
    {
        (Floats, Anchor) = (true, default);                  // positioned in coordinates of the stage
        Add(arrow);
    }

    /// <summary>Area of the stage that the arrow covers while it bounces.</summary>
    public Rect Reach => new(OnStage - new Vector2(Size / 2, Size + BounceHeight), new(Size, Size + BounceHeight));

    protected override void OnShown() => arrow.MoveYTo(BounceHeight, .35f).Ease(Ease.OutSine).Swing();

    protected override void OnHidden()
    {
        arrow.KillTweens();
        arrow.Position = default;
    }
}
