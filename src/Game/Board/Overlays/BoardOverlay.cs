using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Base class of the overlays: transparent windows in which items fly over the board, such as bubbles, bread, rockets and collected items.
/// <para>Overlays use the coordinates of a stage of the smallest size, so that flights take equally long in windows of any size.</para>
/// </summary>
public abstract class BoardOverlay : WindowBase
{
    /// <summary>Parent of the flying items. Their pictures have the same size as on the board.</summary>
    protected readonly Space mOverlay = new(pixelSize: 76 / 128f);

    protected BoardOverlay()
    {
        (FixedOrder, mAc_ESC) = (1, null);                   // in front of the window with the goals, and without reaction to the back key
        FillStage(mOverlay);
    }

    protected override void PopIn() { }

    protected static GamePlay Board => GamePlay.Instance!;

    /// <summary>Adapts the overlay to the size of the board on the stage.</summary>
    protected override void OnUpdate() => mOverlay.Scale = new(GamePlay.Instance?.OverlayScale ?? 1);

    /// <summary>Number of items that are flying or about to start. The level can't end before they have landed.</summary>
    public virtual int InFlight
    {
        get
        {
            var count = 0;
            foreach (var flight in mOverlay.Children)
                if (flight is Flight { Active: true }) count++;
            return count;
        }
    }

    /// <summary>Removes all items that are flying or waiting. Called before another level starts.</summary>
    public virtual void ResetForLevel() => mOverlay.Clear();

    protected T Launch<T>(T flight) where T : Flight
    {
        mOverlay.Add(flight);
        return flight;
    }

    // ---- coordinates

    protected static Vector2 ToOverlay(Vector2 onBoard) => Board.ToOverlay(onBoard);
    protected static Vector2 ToOverlay(GridPoint cell) => ToOverlay(LauncherTargetPicker.CellToWorld(cell.x, cell.y, size: 1));

    // ---- targets

    protected bool IsTargetTaken(GridPoint cell)
    {
        foreach (var flight in mOverlay.Children)
            if (flight is Flight { Active: true } other && other.Target == cell) return true;
        return false;
    }

    /// <summary>
    /// Reserves a random cell as the target of an item, but none to which another item flies. Returns null if no cell is left.
    /// </summary>
    protected GridPoint? ReserveTarget(Flight flight, IEnumerable<GridPoint> cells)
    {
        GridPoint[] free = [.. cells.Where(cell => !IsTargetTaken(cell))];
        return flight.Target = free.Length > 0 ? free[Dice.Game.Below(free.Length)] : null;
    }

    /// <summary>Returns the cells of all cubes that are neither covered nor chained.</summary>
    protected static IEnumerable<GridPoint> UncoveredCubes(bool includeMoving = true) =>
        from cube in Board.FindPiecesOfType(EItemType.cube, includeMoving, includeCovered: false, includeChained: false) select cube.Place;
}
