using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// A layer over the board, in which things fly: bubbles, bread, rockets, goal items. Each is launched, takes a target that nothing else
/// flies to, and lands there. What is in the air and what is taken, the flights themselves say: whoever clears them forgets it all.
/// <para>Places and ways are those of the smallest stage: how long something flies, and so the game, is the same in any window.</para>
/// </summary>
public abstract class BoardOverlay : WindowBase
{
    /// <summary>A picture is as large as on a board that is not enlarged.</summary>
    protected readonly Space mSky = new(pixel: 76 / 128f);

    protected BoardOverlay()
    {
        (FixedOrder, mAc_ESC) = (1, null);                   // before the goal panel
        FillStage(mSky);
    }

    protected override void PopIn() { }

    protected static GamePlay Board => GamePlay.Instance!;

    /// <summary>The board may be larger in this window.</summary>
    protected override void OnUpdate() => mSky.Scale = new(GamePlay.Instance?.AirScale ?? 1);

    /// <summary>How many flights the board waits for.</summary>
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

    /// <summary>Another level begins: whatever flies or waits here belongs to the last one.</summary>
    public virtual void ResetForLevel() => mSky.Clear();

    protected T Launch<T>(T flight) where T : Flight
    {
        mSky.Add(flight);
        return flight;
    }

    // ---- places in this layer

    protected static Vector2 PointOf(Vector2 onBoard) => Board.PlaceInAir(onBoard);
    protected static Vector2 PointOf(GridPoint cell) => PointOf(LauncherTargetPicker.CellToWorld(cell.x, cell.y, size: 1));

    // ---- targets

    protected bool IsTargetTaken(GridPoint cell)
    {
        foreach (var flight in mSky.Children)
            if (flight is Flight { Active: true } other && other.Target == cell) return true;
        return false;
    }

    /// <summary>Gives a flight one of these cells, each as likely, that nothing else flies to. No: there is none.</summary>
    protected bool Aim(Flight flight, IEnumerable<GridPoint> cells)
    {
        GridPoint[] free = [.. cells.Where(cell => !IsTargetTaken(cell))];
        flight.Target = free.Length > 0 ? free[Dice.Game.Below(free.Length)] : null;
        return flight.Target != null;
    }

    /// <summary>Where cubes lie that nothing covers or holds.</summary>
    protected static IEnumerable<GridPoint> FreeCubes(bool includeMoving = true) =>
        from cube in Board.FindPiecesOfType(EItemType.cube, includeMoving, includeCovered: false, includeChained: false) select cube.Place;
}
