using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A cannon that shoots bubbles, or a pump that launches balloons.</summary>
/// <param name="direction">Left or right.</param>
public sealed class LauncherElement(string picture, EDir direction) : BoardElementBase
{
    readonly Sprite mObj = new(picture);
    Sequence? recoil;

    protected override void OnCreated() => mSpriteGroup.Add(mObj);

    bool IsCannon => mData.type is EItemType.bubbleCannon_left or EItemType.bubbleCannon_right;
    /// <summary>1 for a launcher that shoots to the right, −1 to the left.</summary>
    float Sign => direction.UnitVector.X;

    /// <summary>Plays the recoil and then shoots. Locks the cell until then, so that the level can't end before.</summary>
    public override void PlayHit()
    {
        Board.SetCellsLocked([mData.Place], release: false);
        recoil?.Kill();
        (mObj.Position, mObj.Scale) = (default, Vector2.One);
        recoil = new Sequence(mObj)
            .Append(mObj.ScaleTo(new Vector2(.82f, 1.12f), IsCannon ? .2f : .1f))
            .Append(mObj.ScaleTo(new Vector2(1.16f, .92f), .06f)).Join(mObj.MoveXTo(-.1f * Sign, .06f))
            .Append(mObj.ScaleTo(1, .25f).Ease(Ease.OutBack)).Join(mObj.MoveXTo(0, .25f));
        After(IsCannon ? .2f : .1f, Shoot);
    }

    void Shoot()
    {
        Board.SetCellsLocked([mData.Place], release: true);
        var place = mData.GetLocalPosition();
        if (!IsCannon) BalloonLauncherWindow.Instance?.SpawnBalloon(place + new Vector2(.2f * Sign, .1f), direction);
        else for (var i = 0; i < mData.charge; i++) BubbleCannonWindow.Instance?.SpawnBubble(place, direction, i);
        AudioManager.Instance.PlaySound("sound_bubble_shot");
    }

    /// <summary>Sways slightly while the launcher is idle.</summary>
    protected override void AnimateIdle(float time) => mObj.Turn = 1.5f * MathF.Sin(time * 1.9f);
}
