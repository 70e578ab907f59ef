using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Plays effects on the board, from a store of used ones. Shows nothing yet.</summary>
public sealed class ParticleMgr
{
    public static ParticleMgr Instance => RunningGame.Get<ParticleMgr>();

    /// <param name="colour">For the parts of the effect that have none of their own.</param>
    public Node? PlayAtPos(Vector2 position, Node parent, string effect, float seconds, int layer, EColorType colour = EColorType.none) => null;
}
