using System.Numerics;
namespace Cubegrove.Game.Board;

// The layers of the launchers. None is built yet, and so none is ever on the screen: the board goes on without them.

/// <summary>Until a layer is built: nothing flies in it.</summary>
public abstract class IdleOverlay : Node, IBoardOverlay
{
    public int InFlight => 0;
    public void ResetForLevel() { }
}

public sealed class BreadDropWindow : IdleOverlay
{
    public static BreadDropWindow? Instance => RunningGame.Find<BreadDropWindow>();
    public void QueueDrop(Vector2 from, int machine) { }
}

public sealed class BubbleCannonWindow : IdleOverlay
{
    public static BubbleCannonWindow? Instance => RunningGame.Find<BubbleCannonWindow>();
    public void SpawnMissiles(List<GridPoint> targets, Vector2 from) { }
    public void SpawnBubbleScattered(Vector2 from) { }
}

public sealed class BigRocketPowerCollectWindow : IdleOverlay
{
    public static BigRocketPowerCollectWindow? Instance => RunningGame.Find<BigRocketPowerCollectWindow>();
    public void Enqueue(FlyingItemRecord power) { }
}

public sealed class BalloonLauncherWindow : IdleOverlay
{
    public static BalloonLauncherWindow? Instance => RunningGame.Find<BalloonLauncherWindow>();
}

public sealed class RocketBoxWindow : IdleOverlay
{
    public static RocketBoxWindow? Instance => RunningGame.Find<RocketBoxWindow>();
}

public sealed class BallLauncherWindow : IdleOverlay
{
    public static BallLauncherWindow? Instance => RunningGame.Find<BallLauncherWindow>();
    public void LaunchBall(Vector2 from) { }
}
