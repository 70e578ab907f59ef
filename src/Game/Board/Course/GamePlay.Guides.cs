using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>For guides, which explain the game to new players: they highlight some cells, and only these can be tapped.</summary>
partial class GamePlay
{
    /// <summary>Cells that react to taps, or null for all cells.</summary>
    public IReadOnlyList<GridPoint>? TappableCells { get; set; }

    /// <summary>Darkens the board except for some cells, whose pieces and layers keep their brightness.</summary>
    /// <param name="light">Brightness of the other cells: above 0, and 1 for no change.</param>
    public void Dim(float light, ReadOnlySpan<GridPoint> lit)
    {
        mCellContent.Light = mContent.Light = light;
        foreach (var cell in cellObjects) cell.LightLayers(1);
        foreach (var piece in pieces) ElementOf(piece)?.Light = 1;
        foreach (var place in lit)                           // 1 / light cancels the darkening of the parent
        {
            if (cellGrid[place] is { } cell) cellObjects[cell.cellObjectIndex].LightLayers(1 / light);
            if (PieceAt(place) is { } piece) ElementOf(piece)?.Light = 1 / light;
        }
    }

    /// <summary>Returns the bounds of a cell in stage units. If it is part of a large piece, returns the bounds of the piece.</summary>
    public Rect GetBoxOnStage(GridPoint place)
    {
        IEnumerable<GridPoint> covered = PieceAt(place) is { } piece ? CellsOf(piece) : [place];
        Vector2 half = new(StageUnitsPerUnit * Scale_X / 2), min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var cell in covered)
        {
            var middle = GetCellOnStage(cell.x, cell.y);
            (min, max) = (Vector2.Min(min, middle - half), Vector2.Max(max, middle + half));
        }
        return new(min, max - min);
    }

    /// <summary>Returns the cells of neighbouring special pieces that a tap would fire together, or an empty list.</summary>
    public IReadOnlyList<GridPoint> FindCombination()
    {
        foreach (var group in tapGroups)
            if (group.members is { Count: > 1 } members && HasTappableSpecial(members)) return members.ConvertAll(index => pieces[index]!.Place);
        return [];
    }

    bool HasTappableSpecial(List<int> members)
    {
        foreach (var index in members)
            if (pieces[index] is { } piece && IsSimpleSpecial(piece.type) && CanTap(piece.Place)) return true;
        return false;
    }
}
