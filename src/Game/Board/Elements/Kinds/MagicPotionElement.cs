namespace Cubegrove.Game.Board;

/// <summary>A potion that changes its colour after each move.</summary>
public sealed class MagicPotionElement : BoardElementBase
{
    readonly FadingSprite potion = new();

    public MagicPotionElement() => mSpriteGroup.Add(potion);

    protected override void OnRefresh() => potion.Show(mData.color.IsCubeColour ? $"board/potion-{mData.color}" : "");

    protected override void AnimateIdle(float time) => IdleAnimations.Sway(potion, GamePlay.Scale_X / 2, time);
}
