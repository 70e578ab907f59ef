using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Shows balloons that fly out of pumps. Each replaces a cube or lands on an empty cell.</summary>
public sealed class BalloonLauncherWindow : BoardOverlay
{
    const float Speed = 750, Reach = 500;

    public static BalloonLauncherWindow? Instance => RunningGame.Find<BalloonLauncherWindow>();

    public void SpawnBalloon(Vector2 from, EDir direction)
    {
        var balloon = Launch(new Flight("board/balloon", ToOverlay(from)));
        if ((ReserveTarget(balloon, UncoveredCubes()) ?? ReserveTarget(balloon, Board.GetEmptyFreeCells())) is not { } cell)
        {
            balloon.Destroy();
            Log.InEditor("仅在编辑器下输出，气球，获取不到目标位置");
            return;
        }
        var last = balloon.Position;
        var (target, control) = (ToOverlay(cell), last + Reach * direction.UnitVector);
        balloon.PointTowards(direction.UnitVector);
        var size = balloon.Scale;
        balloon.Scale = default;
        balloon.ScaleTo(size, .05f).Ease(Ease.Linear);
        balloon.FlyTo(target, control, balloon.DurationTo(target, control, Speed))
            .Each(() =>
            {
                balloon.PointTowards(balloon.Position - last);
                last = balloon.Position;
            })
            .Then(() => balloon.Land(() => Board.ReplaceCubeWith(cell.x, cell.y, EItemType.balloon)));
    }
}
