using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Shows balls that fly out of a broken basket. Each replaces a cube or lands on an empty cell. If neither exists, the ball is lost, and
/// the goal then requires one ball less.
/// </summary>
public sealed class BallLauncherWindow : BoardOverlay
{
    const float Speed = 1500, Up = 500;

    public static BallLauncherWindow? Instance => RunningGame.Find<BallLauncherWindow>();

    /// <param name="basket">Cell of the basket, on which the ball must not land.</param>
    public void LaunchBall(Vector2 from, GridPoint basket)
    {
        var ball = Launch(new Flight("board/ball", ToOverlay(from)));
        var emptyCells = Board.GetEmptyFreeCells().Where(cell => cell != basket);
        if ((ReserveTarget(ball, UncoveredCubes()) ?? ReserveTarget(ball, emptyCells)) is not { } cell)
        {
            ball.Destroy();
            Board.DecreaseGoalNeed(EItemType.ball);
            Log.InEditor("仅在编辑器下输出，球，获取不到目标位置");
            return;
        }
        var target = ToOverlay(cell);
        var control = (ball.Position + target) / 2 + new Vector2(0, Up);
        var seconds = ball.DurationTo(target, control, Speed);
        Stretch(ball, seconds);
        ball.FlyTo(target, control, seconds).Then(() => ball.Land(() => Board.ReplaceCubeWith(cell.x, cell.y, EItemType.ball)));
    }

    /// <summary>Lets the ball grow to its size, and stretches it in the first part of the flight.</summary>
    static void Stretch(Flight ball, float seconds)
    {
        var size = ball.Scale;
        ball.Scale = size / 2;
        new Sequence(ball)
            .Append(ball.ScaleTo(size * new Vector2(1, 1.3f), .3f * seconds).Ease(Ease.OutSine))
            .Append(ball.ScaleTo(size, .3f * seconds).Ease(Ease.OutSine));
    }
}
