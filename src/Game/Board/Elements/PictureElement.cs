namespace Cubegrove.Game.Board;

/// <summary>Element for pieces that consist of a single picture. <see cref="PieceLooks"/> lists the pictures.</summary>
public sealed class PictureElement : BoardElementBase
{
    readonly PieceLooks looks;
    readonly Sprite picture = new();

    public PictureElement(PieceLooks looks)
    {
        this.looks = looks;
        mSpriteGroup.Add(picture);
        if (looks.HasGleam) picture.Add(new Gleam());
    }

    protected override void OnRefresh() => picture.Image = looks.PictureOf(mData);

    /// <summary>Animates a machine that works.</summary>
    public override void PlayHit()
    {
        if (mData.type == EItemType.breadMachine) Shake(); else PlaySqueeze(silent: true);
        if (looks.Sound != "") AudioManager.Instance.PlaySound(looks.Sound);
    }

    public override void PlayTap()
    {
        if (looks.IsSoft) PlaySqueeze(); else base.PlayTap();
    }

    protected override void AnimateIdle(float time) => looks.Idle?.Invoke(picture, mData.size * GamePlay.Scale_X / 2, time);
}
