namespace Cubegrove.Game.Board;

/// <summary>A basket with two balls. It breaks in two when they are released.</summary>
public sealed class BallBasketElement : BoardElementBase
{
    const float Seconds = .25f;

    readonly Sprite basket = new("board/ball-basket");

    public BallBasketElement() => mSpriteGroup.Add(basket);

    /// <summary>Shows the two halves of the broken basket. They aren't children of this element, because it is removed at once.</summary>
    public override void PlayHit()
    {
        (string, float)[] halves = [("board/ball-basket-left", -.25f), ("board/ball-basket-right", .25f)];
        foreach (var (picture, aside) in halves)
        {
            var half = new Sprite(picture) { Position = mData.GetLocalPosition(), Order = 3 };
            Board.mContent.Add(half);
            half.MoveXTo(half.Position.X + aside, Seconds);
            half.TurnTo(aside * -120, Seconds);
            half.FadeTo(0, Seconds).Then(half.Destroy);
        }
    }

    public override void PlayTap() => PlaySqueeze();

    protected override void AnimateIdle(float time) => IdleAnimations.Rattle(basket, GamePlay.Scale_X / 2, time);
}
