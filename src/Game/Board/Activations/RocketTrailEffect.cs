using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// A trail of light that hits each cell on its way to the edge of the board. The caller must call <see
/// cref="GamePlay.AddBusy"/>; the trail calls <see cref="GamePlay.RemoveBusy"/> at the end. Not used at present.
/// </summary>
public sealed class RocketTrailEffect(EDir direction, Vector2 from) : Missile(direction, from)
{
    protected override float Speed => 12;

    protected override void OnCreated() => Add(new Effect("trail"));

    protected override void OnLeftBoard()
    {
        Board.RemoveBusy();
        Destroy(after: .5f);
    }
}
