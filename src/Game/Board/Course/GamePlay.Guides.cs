using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>What guides need: they darken the board except for some cells, and restrict taps to these.</summary>
partial class GamePlay
{
    /// <summary>Cells that react to taps, or null for all cells.</summary>
    public IReadOnlyList<GridPoint>? TappableCells { get; set; }

    /// <summary>Darkens the board. Pieces and layers on the lit cells keep their normal brightness.</summary>
    /// <param name="light">Brightness of the rest of the board, from 0 to 1.</param>
    public void Dim(float light, ReadOnlySpan<GridPoint> lit)
    {
        mCellContent.Light = mContent.Light = light;
        foreach (var cell in cellObjects) cell.LightLayers(1);
        foreach (var piece in pieces) ElementOf(piece)?.Light = 1;
        foreach (var place in lit)
        {
            if (cellGrid[place] is { } cell) cellObjects[cell.cellObjectIndex].LightLayers(1 / light);
            if (PieceAt(place) is { } piece) ElementOf(piece)?.Light = 1 / light;
        }
    }

    /// <summary>Returns the bounds of a cell on the stage, including all cells that its piece covers.</summary>
    public Rect GetBoxOnStage(GridPoint place)
    {
        IEnumerable<GridPoint> covered = PieceAt(place) is { } piece ? CellsOf(piece) : [place];
        Vector2 half = new(UnitsPerStep * Scale_X / 2), first = new(float.MaxValue), last = new(float.MinValue);
        foreach (var cell in covered)
        {
            var middle = GetCellOnStage(cell.x, cell.y);
            (first, last) = (Vector2.Min(first, middle - half), Vector2.Max(last, middle + half));
        }
        return new(first, last - first);
    }

    /// <summary>Returns the cells of the first group of special pieces that a tap would fire together; empty if there is none.</summary>
    public IReadOnlyList<GridPoint> FindCombination()
    {
        foreach (var group in tapGroups)
            if (group.members is { Count: > 1 } members && pieces[members[0]] is { } first && IsSimpleSpecial(first.type))
                return members.ConvertAll(index => pieces[index]!.Place);
        return [];
    }
}
