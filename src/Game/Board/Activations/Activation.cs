using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// What a special piece, a booster or a launcher sets going: it begins on the middle of its cell, hits the board through the same calls
/// as everything else, and lets go of what it holds.
/// </summary>
public abstract class Activation : Node
{
    /// <summary>The layer of particles in which all blasts lie.</summary>
    protected const int BlastLayer = 2;
    /// <summary>A blast lies before all that it breaks.</summary>
    const int BurstLayer = BlastLayer + 1;

    protected static GamePlay Board => GamePlay.Instance!;

    protected Activation() => Layer = ParticleMgr.SortingLayer(BlastLayer);

    protected static Vector2 CentreOf(int x, int y) => GamePlay.CentreOf(x, y);

    protected static void PlaySound(string name) => AudioManager.Instance.PlaySound(name);
    protected static void Vibrate(ShakeKind kind, float minInterval = .1f) => ShakeManager.Instance.Shake(kind, minInterval);

    /// <inheritdoc cref="Tremors.Add"/>
    protected void Shock(float push, float reach, float jolt = 0) => Board.Tremors.Add(Position, push, reach, jolt);

    /// <summary>Something of it that is seen until it is taken away again.</summary>
    protected Sprite Show(string picture, float scale = 1)
    {
        var sprite = new Sprite(picture) { Scale = new(scale) };
        Add(sprite);
        return sprite;
    }

    /// <inheritdoc cref="Show(string, float)"/>
    protected Effect Show(Effect effect)
    {
        Add(effect);
        return effect;
    }

    /// <summary>Hits the whole board in rings that run outwards from a cell. A larger board takes longer.</summary>
    protected IEnumerator<Wait> Sweep(int x, int y)
    {
        var border = Board.mBorder;
        var size = Math.Max(border.maxX - border.minX, border.maxY - border.minY) + 1;
        var rings = Run(RunRings(x, y));
        yield return Wait.Seconds(size < 10 ? 1 : 1 + (size - 9) * 1.5f / 20);
        rings.Stop();
    }

    static IEnumerator<Wait> RunRings(int x, int y)
    {
        for (var radius = 0; ; radius++)
        {
            Board.HitCellsInRing(x, y, radius, radius + 1);
            yield return Wait.Seconds(.05f);
        }
    }

    /// <summary>A blast, which outlives what set it off.</summary>
    protected void Burst(string effect, EColorType colour = EColorType.none) => ParticleMgr.Instance.PlayAtPos(Position, Board.mContent, effect, 3, BurstLayer, colour);
}
