using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Manner in which an actor walks along a road.</summary>
/// <param name="RestAnimation">Animation while the actor waits at a point of the road.</param>
/// <param name="AnimationSpeed">Speed of the walking animation.</param>
/// <param name="Steps">Number of additional points at the end of the road, in the same place as the last one.</param>
public sealed record Gait(string RestAnimation, float AnimationSpeed, int Steps)
{
    public static readonly Gait
        ActorDog = new("fear", 1.5f, Steps: 1),
        ActorWolf = new("idle", 2, Steps: 1),
        Story_2_Dog = new("fear", 1.5f, Steps: 0);
}

/// <summary>Point of a road. A point on a node, such as a lift, moves with that node.</summary>
/// <param name="At">Position in the story, or relative to the node.</param>
public readonly record struct RoadPoint(Vector2 At, Node? On = null)
{
    public Vector2 Place => On == null ? At : On.Position + At;
}

/// <summary>Actor that walks along a road, from point to point. At each point it waits until the way to the next one is free.</summary>
public abstract class Walker : StoryActor
{
    public const float Speed = 3;
    const float Near = .01f;
    /// <summary>Height at which the way must be free. Lower obstacles don't stop the actor.</summary>
    static readonly Vector2 Eyes = new(0, .5f);

    readonly Gait gait;
    readonly RoadPoint[] mRoadPoint;
    int mRoadIndex;
    bool mIsWalking, isStopped;

    protected Walker(string skin, Gait gait, params RoadPoint[] road) : base(skin)
    {
        (this.gait, mRoadPoint, Position) = (gait, road, road[0].Place);
        Animate(gait.RestAnimation);
    }

    /// <summary>Decides whether the actor may walk to the point with the given index. Replaces the check for a free way.</summary>
    public Func<int, bool>? CanWalkTo { private get; init; }
    /// <summary>
    /// Returns the position of the camera for the current position of the actor. If null, the camera doesn't follow the actor.
    /// </summary>
    public Func<Walker, Vector2>? CameraFor { private get; init; }

    /// <summary>True when the actor has reached the end of the road.</summary>
    public bool IsArrived { get; private set; }

    Story Story => Nearest<Story>()!;

    /// <summary>Stops the actor for the rest of the story.</summary>
    public void Stop(string log)
    {
        Log.Info(log);
        isStopped = true;
        Animate(gait.RestAnimation);
    }

    protected override void OnUpdate()
    {
        if (isStopped || IsArrived || Story.Won != null) return;
        if (mIsWalking) Walk(); else Wait();
        if (CameraFor != null && !Story.IsIntroRunning && !IsArrived) Story.Camera.Position = CameraFor(this);
    }

    void Wait()
    {
        if (mRoadIndex > 0 && mRoadPoint[Math.Min(mRoadIndex, mRoadPoint.Length) - 1] is { On: not null } point) Position = point.Place;
        if (Story.IsInputBlocked || !(CanWalkTo?.Invoke(mRoadIndex) ?? IsWayFree())) return;
        mIsWalking = true;
        Look();
        Animate("walk", gait.AnimationSpeed);
    }

    bool IsWayFree() => Story.Physics.IsWayFree(Position + Eyes, Next + Eyes);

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
        Animate(gait.RestAnimation);
    }

    /// <summary>Returns the position after a step towards a target.</summary>
    /// <param name="maxLength">Largest length of the step.</param>
    internal static Vector2 Towards(Vector2 from, Vector2 to, float maxLength) =>
        Vector2.Distance(from, to) <= maxLength ? to : from + Vector2.Normalize(to - from) * maxLength;
}
