using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Star that stands for a remaining move. It flies to a cube and turns the cube into a rocket.</summary>
public sealed class EndRocketPiece(EndRocketWindow window, BoardPieceInfo cube) : Node
{
    const float Seconds = 1;

    readonly Sprite rocket = new("ui/star");

    protected override void OnCreated() => Add(new Effect("comet"), rocket);

    public void Launch(Vector2 target)
    {
        rocket.ScaleTo(.1f, Seconds).Ease(Ease.OutCubic);    // only the star shrinks, not its tail
        rocket.TurnBy(720, Seconds);
        MoveTo(target, Seconds).Ease(Ease.OutSine).Then(() =>
        {
            window.OnPieceArrived(this, cube);
            Destroy(after: .05f);
        });
    }
}
