using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Lets the element fall along the path of its piece, through teleports if necessary, and bounce when it lands.</summary>
partial class BoardElementBase
{
    // speeds in board units per second
    /// <summary>Pieces that land faster than this raise dust.</summary>
    const float DustSpeed = 14;
    const float FirstFallSpeed = 5.4f, MaxFallSpeed = 24, FallAcceleration = 32;
    /// <summary>Distance, in board units, by which a piece sinks into a teleport entry, and by which it comes out of the exit.</summary>
    const float TeleportDepth = .684f;

    float fallSpeed = FirstFallSpeed, bounceHeight, bounceTime, bounceHalf, impact;
    /// <summary>Position in the fall path of the last teleport exit through which the piece has come, or −1.</summary>
    int teleportStep = -1;

    public ElementFallState mFallState { get; private set; }

    /// <summary>Starts to fall to the cell in the record. A piece that is already falling keeps its speed.</summary>
    public void StartFalling()
    {
        mFallState = ElementFallState.falling;
        mData.groupSize = BoardPieceInfo.UnknownGroup;
        UpdateDepth();
    }

    protected override void OnUpdate()
    {
        switch (mFallState)
        {
            case ElementFallState.falling: Fall(); break;
            case ElementFallState.toDestPos: Land(); break;
            case ElementFallState.bouncing: Bounce(); break;
        }
    }

    void Fall()
    {
        var passed = Clock.Passed;
        var distance = fallSpeed * passed + FallAcceleration * passed * passed;
        fallSpeed = Math.Min(fallSpeed + passed * FallAcceleration, MaxFallSpeed);
        Squeeze(-.12f * fallSpeed / MaxFallSpeed);

        var next = mData.pathStep + 1;
        var path = status.fallPaths[mData.pathIndex];
        if (teleportStep != next && Board.GetTeleportKind(path[next]) == TeleportKind.tpOut) ExitTeleport(path, next);

        var target = path[next].y * GamePlay.Scale_Y;
        Position.Y -= distance;
        if (Position.Y >= target) return;
        mData.pathStep = next;
        if (next < mData.pathTarget) return;
        Position.Y = target;
        mData.falling = false;
        mFallState = ElementFallState.toDestPos;
    }

    /// <summary>Moves the piece to the exit of a teleport. A copy of its picture sinks into the entry at the same time.</summary>
    void ExitTeleport(List<GridPoint> path, int exit)
    {
        teleportStep = exit;
        if (exit > 0)
        {
            var ghost = new NodeSnapshot(this) { Order = -1 };
            Parent!.Add(ghost);
            ghost.Attach(new ElementFlyMover { mFlySpeed = fallSpeed, mFlyTarget = Over(path[exit - 1], -TeleportDepth) });
        }
        Position = Over(path[exit], TeleportDepth);

        static Vector2 Over(GridPoint cell, float height) => PlaceOf(cell.x, cell.y) + new Vector2(0, height);
    }

    /// <summary>Starts the bounce. Its height depends on the speed.</summary>
    void Land()
    {
        bounceHeight = MathF.Max(Math.Clamp((fallSpeed - 12) / 18, 0, 1) * .312f, .039f);
        bounceHalf = MathF.Sqrt(2 * bounceHeight / MaxFallSpeed);
        impact = .08f + .14f * Math.Clamp((fallSpeed - 8) / 16, 0, 1);
        Squeeze(impact);
        if (fallSpeed > DustSpeed)
            ParticleMgr.Instance.PlayAtPos(Position + new Vector2(mGroup.Position.X, .06f), Parent!, "landing", .5f, 0);
        (bounceTime, fallSpeed, mFallState) = (0, FirstFallSpeed, ElementFallState.bouncing);
    }

    void Bounce()
    {
        bounceTime += Clock.Passed;
        var fromTop = bounceTime / bounceHalf - 1;
        mGroup.Position.Y = bounceHeight * MathF.Max(0, 1 - fromTop * fromTop);
        var left = MathF.Max(0, 1 - fromTop) / 2;
        Squeeze(impact * left * MathF.Cos(left * MathF.Tau));
        if (fromTop >= 1) mFallState = ElementFallState.endFall;
    }

    /// <summary>Flattens the piece, or stretches it if the value is negative.</summary>
    void Squeeze(float by) => mGroup.Scale = new(1 + .7f * by, 1 - by);
}

public enum ElementFallState { unStart, falling, toDestPos, bouncing, endFall }

/// <summary>Moves a node to a point with increasing speed and removes it there.</summary>
public sealed class ElementFlyMover : Behaviour
{
    public float mFlySpeed;
    public Vector2 mFlyTarget;

    protected override void OnUpdate()
    {
        mFlySpeed = Math.Clamp(mFlySpeed + Clock.Passed * 40, 0, 30);
        var left = mFlyTarget - Node.Position;
        var step = Clock.Passed * mFlySpeed;
        Node.Position = left.Length() <= step ? mFlyTarget : Node.Position + Vector2.Normalize(left) * step;
        if (Vector2.Distance(Node.Position, mFlyTarget) < .01f) Node.Destroy();
    }
}
