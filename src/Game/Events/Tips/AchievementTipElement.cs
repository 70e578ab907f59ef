using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Pictures of what an event has counted, with the number. The node rises and fades out.</summary>
public sealed class AchievementTipElement : Node
{
    const float Seconds = 2, Rise = 200;
    /// <summary>Distance between two overlapping pictures, and between the last one and the number.</summary>
    const float Overlap = 44, ToNumber = 84;

    readonly Node? mBell;

    public AchievementTipElement(string[] pictures, int count, bool rings)
    {
        Scale = new(.8f);
        foreach (var (place, picture) in pictures.Index())
            Add(new Sprite(picture) { Position = new((place - pictures.Length + 1) * Overlap, 0) });
        if (rings) mBell = Children[0];
        Add(new Sheet { Position = new(ToNumber, 0) }.With(Label(Violet, size: Huge).Show($"+{count}")));
    }

    protected override void OnShown()
    {
        MoveYTo(Position.Y + Rise, Seconds).Ease(Ease.OutSine).Then(Destroy);
        FadeTo(0, Seconds).Ease(Ease.OutSine);
        mBell?.Wiggle();
    }
}
