namespace Cubegrove.Game.Board;

/// <summary>A compass. Its needle points to the side from which a cube can hit it.</summary>
public sealed class CompassElement : BoardElementBase
{
    readonly Sprite mCompassPointer = new("board/compass-pointer");

    public CompassElement() => mSpriteGroup.Add(new Sprite("board/compass"), mCompassPointer);

    /// <summary>Turns the needle, which points to the left in its drawing.</summary>
    protected override void OnRefresh()
    {
        if (mData.direction == EDir.none) return;
        var degrees = mData.direction switch { EDir.up => -90, EDir.right => -180, EDir.down => 90, _ => 0 };
        mCompassPointer.TurnTo(degrees, .2f);
    }
}
