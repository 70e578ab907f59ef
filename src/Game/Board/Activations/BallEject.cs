using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A ball that no goal needs any more. It hops aside and falls off the screen.</summary>
sealed class BallEject() : Sprite("board/ball")
{
    const float Aside = 3, Down = 8, Up = 5, Speed = 20;

    protected override void OnShown()
    {
        (Layer, var start) = (ParticleMgr.SortingLayer(2), Position);
        var end = start + new Vector2(Dice.Looks.Below(2) == 0 ? -Aside : Aside, -Down);
        var control = new Vector2((start.X + end.X) / 2, start.Y + Up);
        var seconds = (Vector2.Distance(start, control) + Vector2.Distance(control, end)) / Speed;
        this.FlyTo(end, control, seconds).Then(Destroy);
        new Sequence(this)
            .Append(ScaleTo(new Vector2(1, 1.3f), .3f * seconds).Ease(Ease.OutSine))
            .Append(ScaleTo(1, .3f * seconds).Ease(Ease.OutSine));
    }
}
