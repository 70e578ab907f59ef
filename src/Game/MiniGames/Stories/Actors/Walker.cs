using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Manner in which an actor walks along a road.</summary>
/// <param name="Rests">Animation while the actor waits at a point of the road.</param>
/// <param name="Haste">Speed of the walking animation.</param>
/// <param name="Steps">Number of additional steps on the spot after the last point, before the actor counts as arrived.</param>
public sealed record Gait(string Rests, float Haste, int Steps)
{
    public static readonly Gait
        ActorDog = new("fear", 1.5f, Steps: 1),
        ActorWolf = new("idle", 2, Steps: 1),
        Story_2_Dog = new("fear", 1.5f, Steps: 0);
}

/// <summary>Point of a road. If the point lies on a node, such as a lift, it moves with that node.</summary>
public readonly record struct RoadPoint(Vector2 At, Node? On = null)
{
    public Vector2 Place => On == null ? At : On.Position + At;
}

/// <summary>Actor that walks along a road. Each part of the way begins when it is free and no stick moves.</summary>
public abstract class Walker : StoryActor
{
    public const float Speed = 3;
    const float Near = .01f;
    /// <summary>Height at which the way must be free. Lower obstacles don't matter.</summary>
    static readonly Vector2 Eyes = new(0, .5f);

    readonly Gait gait;
    readonly RoadPoint[] mRoadPoint;
    int mRoadIndex;
    bool mIsWalking, isStopped;

    protected Walker(string skin, Gait gait, params RoadPoint[] road) : base(skin)
    {
        (this.gait, mRoadPoint, Position) = (gait, road, road[0].Place);
        Animate(gait.Rests);
    }

    /// <summary>Decides whether the actor may walk to the point with the given index. Replaces the check for a free way.</summary>
    public Func<int, bool>? CanWalkTo { private get; init; }
    /// <summary>Returns the position of the camera, which follows the actor.</summary>
    public Func<Walker, Vector2>? Sight { private get; init; }

    /// <summary>True when the actor has reached the end of the road.</summary>
    public bool IsArrived { get; private set; }

    Story Story => Nearest<Story>()!;

    /// <summary>Stops the actor for the rest of the story.</summary>
    public void Stop(string why)
    {
        Log.Info(why);
        isStopped = true;
        Animate(gait.Rests);
    }

    protected override void OnUpdate()
    {
        if (isStopped || IsArrived || Story.Won != null) return;
        if (mIsWalking) Walk(); else Wait();
        if (Sight != null && !Story.IsIntroRunning && !IsArrived) Story.Camera.Position = Sight(this);
    }

    void Wait()
    {
        if (mRoadIndex > 0 && mRoadPoint[Math.Min(mRoadIndex, mRoadPoint.Length) - 1] is { On: not null } point) Position = point.Place;
        if (Story.IsInputBlocked || !(CanWalkTo?.Invoke(mRoadIndex) ?? IsWayFree())) return;
        mIsWalking = true;
        Look();
        Animate("walk", gait.Haste);
    }

    bool IsWayFree() => Story.StoryPhysics.IsWayFree(Position + Eyes, Next + Eyes);

    Vector2 Next => mRoadIndex < mRoadPoint.Length ? mRoadPoint[mRoadIndex].Place : Position;

    void Look()
    {
        if (Next.X != Position.X) LooksLeft = Next.X < Position.X;
    }

    void Walk()
    {
        Position = Towards(Position, Next, Speed * Clock.Passed);
        if (Vector2.Distance(Position, Next) >= Near) return;
        (mIsWalking, IsArrived) = (false, ++mRoadIndex >= mRoadPoint.Length + gait.Steps);
        if (IsArrived) return;
        Look();
        Animate(gait.Rests);
    }

    /// <summary>Returns the position after a step towards a target. The step has at most the given length.</summary>
    internal static Vector2 Towards(Vector2 from, Vector2 to, float most) =>
        Vector2.Distance(from, to) <= most ? to : from + Vector2.Normalize(to - from) * most;
}
