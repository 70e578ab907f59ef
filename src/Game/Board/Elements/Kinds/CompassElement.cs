namespace Cubegrove.Game.Board;

/// <summary>A compass. Its needle shows from which side a cube can hit it.</summary>
public sealed class CompassElement : BoardElementBase
{
    readonly Sprite mCompassPointer = new("board/compass-pointer");

    public CompassElement() => mSpriteGroup.Add(new Sprite("board/compass"), mCompassPointer);

    /// <summary>At rest the needle points to the left.</summary>
    protected override void OnRefresh()
    {
        if (mData.direction != EDir.none) mCompassPointer.TurnTo(mData.direction switch { EDir.up => -90, EDir.right => -180, EDir.down => 90, _ => 0 }, .2f);
    }
}
