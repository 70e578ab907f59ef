namespace Cubegrove.Game.Board;

/// <summary>A helicopter. Its rotor turns while it moves up to the next cell.</summary>
public sealed class HelicopterElement : BoardElementBase
{
    const string Still = "board/helicopter", Moving = "board/helicopter-moving";

    readonly Sprite picture = new(Still);

    public HelicopterElement() => mSpriteGroup.Add(picture);

    protected override void OnStep()
    {
        picture.Image = Moving;
        After(.5f, () => picture.Image = Still);
    }

    protected override void AnimateIdle(float time) => IdleAnimations.Float(picture, GamePlay.Scale_X / 2, time);
}
