namespace Cubegrove.Game.Board;

/// <summary>Shows a picture, and cross-fades when it is replaced by another one.</summary>
sealed class FadingSprite : Node
{
    const float Seconds = .2f;

    Sprite? shown;

    public void Show(string image)
    {
        if (shown?.Image == image) return;
        var next = new Sprite(image);
        Add(next);
        if (shown is { } old)
        {
            next.Alpha = 0;
            next.FadeTo(1, Seconds);
            old.FadeTo(0, Seconds).Then(old.Destroy);
        }
        shown = next;
    }
}
