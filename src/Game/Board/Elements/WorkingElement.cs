namespace Cubegrove.Game.Board;

/// <summary>Something that no hit destroys: it works, and gives what it makes.</summary>
/// <param name="full">How it looks while the next hit will give a cake.</param>
public sealed class WorkingElement(string picture, string full = "", string sound = "") : BoardElementBase
{
    readonly Sprite mObj = new(picture);
    Sequence? works;

    protected override void OnCreated() => mSpriteGroup.Add(mObj);

    protected override void OnRefresh() => mObj.Image = full != "" && mData.hasCake ? full : picture;

    public override void PlayHit()
    {
        works?.Kill();
        works = mObj.Pump();
        if (sound != "") AudioManager.Instance.PlaySound(sound);
    }
}
