using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>One half of a rocket: it flies straight ahead and hits each cell that it enters, until it has left the board.</summary>
public sealed class RocketMissile : Node
{
    const float Speed = 16;
    /// <summary>So that on a slow machine no cell is left out, and the first one hit is the one that it starts from.</summary>
    const float LongestStep = .608f, LongestFirstStep = .304f;

    readonly EDir direction;
    readonly Vector2 ahead;
    readonly Effect trail;
    readonly Action? done;
    GridPoint lastCell = new(-1, -1);
    bool alive = true, first = true;

    /// <param name="look">A rocket's own missile, or that of the booster.</param>
    /// <param name="done">It has left the board.</param>
    public RocketMissile(string look, EDir direction, Vector2 from, Action? done)
    {
        (this.direction, this.done, Position) = (direction, done, from);
        ahead = direction switch { EDir.up => Vector2.UnitY, EDir.down => -Vector2.UnitY, EDir.right => Vector2.UnitX, _ => -Vector2.UnitX };
        trail = new("rocket-trail") { Position = from };
        Layer = trail.Layer = ParticleMgr.SortingLayer(2);
        Add(new Sprite($"board/{look}-{direction}"));
    }

    protected override void OnCreated()
    {
        Parent!.Add(trail);
        trail.ToBack();
    }

    protected override void OnUpdate()
    {
        var step = Math.Clamp(Speed * Clock.Passed, 0, first ? LongestFirstStep : LongestStep);
        first = false;
        Position += ahead * step;
        trail.Position = Position - ahead * .25f;
        if (!alive) return;

        var cell = new GridPoint((int)(Position.X / GamePlay.Scale_X), (int)(Position.Y / GamePlay.Scale_Y));
        if (!GamePlay.Instance!.mBorder.Contains(cell)) Leave();
        else if (cell != lastCell)
        {
            lastCell = cell;
            GamePlay.Instance.HitCell(cell.x, cell.y);
        }
    }

    /// <summary>It flies on out of the picture.</summary>
    void Leave()
    {
        alive = false;
        done?.Invoke();
        After(.15f, trail.Stop);
        Destroy(after: 1);
        trail.Destroy(after: 1);
    }
}
