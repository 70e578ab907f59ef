using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Tip over the board, such as a bell with "+3", which rises and fades out. Shows what an event has just counted.</summary>
public sealed class AchievementTipElement : Node
{
    const float Seconds = 2, Rise = 200;
    /// <summary>Distances between two pictures, which overlap, and from the last picture to the number.</summary>
    const float PictureDistance = 44, NumberDistance = 84;

    readonly Node? mBell;

    /// <param name="swings">True to let the first picture swing like a bell.</param>
    public AchievementTipElement(string[] pictures, int count, bool swings)
    {
        Scale = new(.8f);
        foreach (var (i, picture) in pictures.Index())
            Add(new Sprite(picture) { Position = new((i - pictures.Length + 1) * PictureDistance, 0) });
        if (swings) mBell = Children[0];
        Add(new Sheet { Position = new(NumberDistance, 0) }.With(Label(Violet, size: Huge).Show($"+{count}")));
    }

    protected override void OnShown()
    {
        MoveYTo(Position.Y + Rise, Seconds).Ease(Ease.OutSine).Then(Destroy);
        FadeTo(0, Seconds).Ease(Ease.OutSine);
        mBell?.Wiggle();
    }
}
