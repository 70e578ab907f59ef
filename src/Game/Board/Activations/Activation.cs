using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// Base class of what happens over several steps when a special piece is fired, a booster is used, or a piece such as a rocket box or a
/// reactor is destroyed. Most activations show an effect and hit cells. Each begins at the centre of a cell. When it ends, it must release
/// what was locked for it, such as cells or the refill.
/// </summary>
public abstract class Activation : Node
{
    /// <summary>Particle layer of the activations.</summary>
    protected const int ActivationLayer = 2;
    /// <summary>Particle layer of blasts, in front of the effects of the pieces that they destroy.</summary>
    const int BlastLayer = ActivationLayer + 1;

    /// <summary>Scale at which the picture of combined pieces is as large as a piece. It grows from this size.</summary>
    protected const float SizeOfPiece = .5f;

    protected static GamePlay Board => GamePlay.Instance!;

    protected Activation() => Layer = ParticleMgr.SortingLayer(ActivationLayer);

    protected static Vector2 CentreOf(int x, int y) => GamePlay.CentreOf(x, y);

    protected static void PlaySound(string name) => AudioManager.Instance.PlaySound(name);
    protected static void Vibrate(ShakeKind kind, float minInterval = .1f) => ShakeManager.Instance.Shake(kind, minInterval);

    /// <summary>Starts a shock wave at the position of the activation. See <see cref="ShockWaves.Add"/>.</summary>
    protected void AddShockWave(float push, float reach, float jolt = 0) => Board.ShockWaves.Add(Position, push, reach, jolt);

    /// <summary>Adds a picture to the activation.</summary>
    protected Sprite Show(string picture, float scale = 1)
    {
        var sprite = new Sprite(picture) { Scale = new(scale) };
        Add(sprite);
        return sprite;
    }

    /// <summary>Adds an effect that ends with the activation. For one that continues after it, see <see cref="Burst"/>.</summary>
    protected Effect Show(Effect effect)
    {
        Add(effect);
        return effect;
    }

    /// <summary>Hits the whole board in rings that spread from a cell. On large boards, this takes longer.</summary>
    protected IEnumerator<Wait> HitBoardInRings(int x, int y)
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

    /// <summary>Plays an effect that continues when the activation is removed.</summary>
    protected void Burst(string effect, EColorType colour = EColorType.none) =>
        ParticleMgr.Instance.PlayAtPos(Position, Board.mContent, effect, 3, BlastLayer, colour);
}
