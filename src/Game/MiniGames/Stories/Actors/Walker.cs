using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>How somebody walks along his road.</summary>
/// <param name="Rests">What he does at each of its points.</param>
/// <param name="Haste">How fast his legs move.</param>
/// <param name="Steps">So many more at the end, where he stands, before he has arrived.</param>
public sealed record Gait(string Rests, float Haste, int Steps)
{
    public static readonly Gait
        ActorDog = new("fear", 1.5f, Steps: 1),
        ActorWolf = new("idle", 2, Steps: 1),
        Story_2_Dog = new("fear", 1.5f, Steps: 0);
}

/// <summary>A point of a road. One that lies on something goes up and down with it.</summary>
public readonly record struct RoadPoint(Vector2 At, Node? On = null)
{
    public Vector2 Place => On == null ? At : On.Position + At;
}

/// <summary>Goes from point to point, as soon as the way to the next one is free and nothing moves.</summary>
public abstract class Walker : StoryActor
{
    public const float Speed = 3;
    const float Near = .01f;
    /// <summary>Over low things he steps.</summary>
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

    /// <summary>In place of a free way: whether he may set out for the point with that number.</summary>
    public Func<int, bool>? MaySetOut { private get; init; }
    /// <summary>What the camera looks at while he is on his way.</summary>
    public Func<Walker, Vector2>? Sight { private get; init; }

    /// <summary>At the end of his road.</summary>
    public bool IsArrived { get; private set; }

    Story Story => Nearest<Story>()!;

    /// <summary>For good.</summary>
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
        if (Sight != null && !Story.IsLookingRound && !IsArrived) Story.Camera.Position = Sight(this);
    }

    void Wait()
    {
        if (mRoadIndex > 0 && mRoadPoint[Math.Min(mRoadIndex, mRoadPoint.Length) - 1] is { On: not null } point) Position = point.Place;
        if (Story.IsInputBlocked || !(MaySetOut?.Invoke(mRoadIndex) ?? IsWayFree())) return;
        mIsWalking = true;
        Look();
        Animate("walk", gait.Haste);
    }

    bool IsWayFree() => Story.Bodies.IsWayFree(Position + Eyes, Next + Eyes);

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

    internal static Vector2 Towards(Vector2 from, Vector2 to, float most) => Vector2.Distance(from, to) <= most ? to : from + Vector2.Normalize(to - from) * most;
}
