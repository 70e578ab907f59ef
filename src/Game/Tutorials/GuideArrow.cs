using System.Numerics;
namespace Cubegrove.Game.Tutorials;

/// <summary>Jumps above something that should be tapped. Its tip is its middle.</summary>
public sealed class GuideArrow : Node
{
    const float Size = 110, High = 22;

    readonly Picture arrow = new("guide/arrow") { Width = Size, Floats = true, Anchor = new(.5f, 1) };

    public GuideArrow()
    {
        (Floats, Anchor) = (true, default);                  // its place is told on the stage
        Add(arrow);
    }

    /// <summary>The part of the stage that the arrow needs.</summary>
    public Rect Reach => new(OnStage - new Vector2(Size / 2, Size + High), new(Size, Size + High));

    protected override void OnShown() => arrow.MoveYTo(High, .35f).Ease(Ease.OutSine).Swing();

    protected override void OnHidden()
    {
        arrow.KillTweens();
        arrow.Position = default;
    }
}
