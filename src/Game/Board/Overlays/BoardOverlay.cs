using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Base class of the overlays in which items fly over the board, such as bubbles, bread, rockets and collected items. The number of
/// flying items and their reserved targets are read from the flights themselves, so removing the flights also resets both.
/// <para>Overlays use the coordinates of the smallest stage, so that flights take equally long in windows of any size.</para>
/// </summary>
public abstract class BoardOverlay : WindowBase
{
    /// <summary>Parent of the flights. Pictures have the same size in it as on a board that isn't enlarged.</summary>
    protected readonly Space mSky = new(pixel: 76 / 128f);

    protected BoardOverlay()
    {
        (FixedOrder, mAc_ESC) = (1, null);                   // drawn in front of the goal panel
        FillStage(mSky);
    }

    protected override void PopIn() { }

    protected static GamePlay Board => GamePlay.Instance!;

    /// <summary>Adapts the overlay to the size of the board on the stage.</summary>
    protected override void OnUpdate() => mSky.Scale = new(GamePlay.Instance?.OverlayScale ?? 1);

    /// <summary>Number of flights for which the board has to wait.</summary>
    public virtual int InFlight
    {
        get
        {
            var count = 0;
            foreach (var flight in mSky.Children)
                if (flight is Flight { Active: true }) count++;
            return count;
        }
    }

    /// <summary>Removes all flights, and items that wait for one. Called before another level starts.</summary>
    public virtual void ResetForLevel() => mSky.Clear();

    protected T Launch<T>(T flight) where T : Flight
    {
        mSky.Add(flight);
        return flight;
    }

    // ---- coordinates

    protected static Vector2 PointOf(Vector2 onBoard) => Board.ToOverlay(onBoard);
    protected static Vector2 PointOf(GridPoint cell) => PointOf(LauncherTargetPicker.CellToWorld(cell.x, cell.y, size: 1));

    // ---- targets

    protected bool IsTargetTaken(GridPoint cell)
    {
        foreach (var flight in mSky.Children)
            if (flight is Flight { Active: true } other && other.Target == cell) return true;
        return false;
    }

    /// <summary>Reserves a random cell as the target of a flight. Returns false if all cells are reserved for other flights.</summary>
    protected bool Aim(Flight flight, IEnumerable<GridPoint> cells)
    {
        GridPoint[] free = [.. cells.Where(cell => !IsTargetTaken(cell))];
        flight.Target = free.Length > 0 ? free[Dice.Game.Below(free.Length)] : null;
        return flight.Target != null;
    }

    /// <summary>Returns the cells of all cubes that are neither covered nor chained.</summary>
    protected static IEnumerable<GridPoint> FreeCubes(bool includeMoving = true) =>
        from cube in Board.FindPiecesOfType(EItemType.cube, includeMoving, includeCovered: false, includeChained: false) select cube.Place;
}
