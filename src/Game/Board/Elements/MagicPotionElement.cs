namespace Cubegrove.Game.Board;

/// <summary>A potion that changes its colour after each move: the new one fades in while the old one fades out.</summary>
public sealed class MagicPotionElement : BoardElementBase
{
    const float FadeSeconds = .2f;

    Sprite? potion;
    EColorType shown;

    protected override void OnRefresh()
    {
        if (mData.color == shown) return;
        shown = mData.color;
        if (potion is { } old) old.FadeTo(0, FadeSeconds).Then(old.Destroy);
        potion = null;
        if (shown is EColorType.none or EColorType.autoMax) return;
        mSpriteGroup.Add(potion = new($"board/potion-{shown}") { Alpha = 0 });
        potion.FadeTo(1, FadeSeconds);
    }
}
