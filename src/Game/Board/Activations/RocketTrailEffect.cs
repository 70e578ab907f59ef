using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// A trail of light that flies over the board. Call <see cref="GamePlay.AddBusy"/> before it; the trail calls <see
/// cref="GamePlay.RemoveBusy"/>. Not used at present.
/// </summary>
public sealed class RocketTrailEffect(EDir direction, Vector2 from) : Missile(direction, from)
{
    protected override float Speed => 12;

    protected override void OnCreated() => Add(new Effect("trail"));

    protected override void OnLeft()
    {
        Board.RemoveBusy();
        Destroy(after: .5f);
    }
}
