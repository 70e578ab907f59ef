using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Star that represents a remaining move after a won level. It flies to a cube and turns the cube into a rocket.</summary>
public sealed class EndRocketPiece(EndRocketWindow window, BoardPieceInfo cube) : Node
{
    const float Seconds = 1;

    readonly Sprite star = new("ui/star");

    protected override void OnCreated() => Add(new Effect("comet"), star);

    public void Launch(Vector2 target)
    {
        star.ScaleTo(.1f, Seconds).Ease(Ease.OutCubic);    // only the star shrinks, not its tail
        star.TurnBy(720, Seconds);
        MoveTo(target, Seconds).Ease(Ease.OutSine).Then(() =>
        {
            window.OnPieceArrived(this, cube);
            Destroy(after: .05f);
        });
    }
}
