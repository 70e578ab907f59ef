using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Bell or other item that an event has collected, with its number. Appears, waits a moment and flies to its counter.</summary>
public sealed class BellCollectElement : Node
{
    public BellCollectElement(CollectTipKind kind, int count) =>
        Add(
            new Sprite(CollectTipPictures.Of(kind)[0]),
            new Sheet { Position = new(50, -30) }.With(Label(Violet, size: Large).Show($"+{count}")));

    public void Begin(Vector2[] path, Action arrived)
    {
        (Position, Alpha) = (path[0], 0);
        AudioManager.Instance.PlaySound("sound_StarMove");
        new Sequence(this)
            .Append(ScaleTo(.9f, .5f).Ease(Ease.OutBack))
            .Join(MoveYTo(Position.Y + 10, .5f).Ease(Ease.OutBack))
            .Join(FadeTo(1, .5f))
            .Pause(.25f)
            .Append(MoveAlong(.75f, path[1..]).Ease(Ease.InBack)).Join(ScaleTo(.8f, .75f).Ease(Ease.InBack))
            .Then(() =>
            {
                arrived();
                Destroy();
                AudioManager.Instance.PlaySound("sound_StarArrival");
            });
    }
}
