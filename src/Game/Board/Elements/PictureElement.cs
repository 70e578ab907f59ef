namespace Cubegrove.Game.Board;

/// <summary>A piece that is one picture, which follows its record.</summary>
public sealed class PictureElement : BoardElementBase
{
    readonly PieceLooks looks;
    readonly Sprite picture = new();

    public PictureElement(PieceLooks looks)
    {
        this.looks = looks;
        picture.Scale = new(looks.Scale);
        mSpriteGroup.Add(picture);
    }

    protected override void OnRefresh()
    {
        if (mData is { layers: < 1, destroyObjectOnRemove: false }) Destroy();
        else picture.Image = looks.PictureOf(mData);
    }
}
