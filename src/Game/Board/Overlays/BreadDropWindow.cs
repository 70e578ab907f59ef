using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Shows bread that flies out of a bread machine and replaces a cube. It waits in the machine until the board has settled.
/// </summary>
public sealed class BreadDropWindow : BoardOverlay
{
    readonly record struct PendingBreadDrop(Vector2 From, int Machine);

    readonly List<PendingBreadDrop> pending = [];

    public static BreadDropWindow? Instance => RunningGame.Find<BreadDropWindow>();

    /// <param name="machine">Index of the machine's piece.</param>
    public void QueueDrop(Vector2 from, int machine) => pending.Add(new(from, machine));

    /// <summary>Returns true if bread is waiting in this machine.</summary>
    public bool IsDroppingFrom(int machine) => pending.Exists(drop => drop.Machine == machine);

    public override void ResetForLevel()
    {
        base.ResetForLevel();
        pending.Clear();
    }

    protected override void OnLateUpdate()
    {
        if (pending.Count > 0 && GamePlay.mGameStatus.doubleColorBallEffects == 0 && Board.IsBoardSettled()) ReleaseDrops();
    }

    /// <summary>Launches the waiting bread. If there aren't enough cubes to replace, the rest continues to wait.</summary>
    void ReleaseDrops()
    {
        List<GridPoint> cubes = [.. UncoveredCubes(includeMoving: false)];
        for (var i = pending.Count - 1; i >= 0 && cubes.Count > 0; i--)
        {
            var (from, machine) = pending[i];
            var bread = Launch(new Flight("board/bread", ToOverlay(from)));
            if (ReserveTarget(bread, cubes) is not { } cube)
            {
                bread.Destroy();
                break;
            }
            pending.RemoveAt(i);
            Board.RefreshPieceView(machine);
            Fly(bread, cube);
        }
        if (pending.Count > 0) Log.InEditor("仅在编辑器上输出，面包掉落，没有可用的 cube 了，等待");
    }

    void Fly(Flight bread, GridPoint cell)
    {
        Vector2 start = bread.Position, target = ToOverlay(cell);
        Board.SetCellsLocked([cell], release: false);
        bread.TurnBy(1440, 1).Ease(Ease.Linear);
        bread.FlyTo(target, new((start.X + target.X) / 2, MathF.Max(start.Y, target.Y) + 400), 1).Then(() => bread.Land(() =>
        {
            Board.ReplacePieceWithBread(cell.x, cell.y);
            Board.SetCellsLocked([cell], release: true);
        }));
    }
}
