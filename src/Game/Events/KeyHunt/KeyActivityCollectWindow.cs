using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Shows won keys flying to the entry of their event on the home screen.</summary>
public sealed class KeyActivityCollectWindow : CollectWindow
{
    public void Show(int keys, HomeEntry entry) =>
        Launch<KeyActivityCollectElement>(keys, secondsBetween: .2f, entry, (key, arrived) => key.PlayFly(key.PositionOn(entry), arrived));
}

/// <summary>Flying key: rises from the middle of the screen, pauses, then flies to its target.</summary>
public sealed class KeyActivityCollectElement : Node
{
    const float Rise = 300, Seconds = .5f;

    public KeyActivityCollectElement()
    {
        Add(new Sprite("ui/event-keys"));
        Alpha = 0;
    }

    public void PlayFly(Vector2 target, Action arrived)
    {
        AudioManager.Instance.PlaySound("sound_StarMove");
        new Sequence(this)
            .Append(ScaleTo(1.1f, Seconds).Ease(Ease.OutBack))
            .Join(MoveYTo(Position.Y + Rise, Seconds).Ease(Ease.OutBack)).Join(FadeTo(1, Seconds))
            .Pause(Seconds)
            .Append(MoveTo(target, Seconds).Ease(Ease.InBack)).Join(ScaleTo(1, Seconds).Ease(Ease.InBack))
            .Then(() =>
            {
                Destroy();
                arrived();
            });
    }
}
