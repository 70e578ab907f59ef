using System.Numerics;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Board;

/// <summary>Support for guides, which darken the board except for some cells, restrict taps to these, and react to each move.</summary>
partial class GamePlay
{
    /// <summary>Cells that react to taps, or null for all cells.</summary>
    public IReadOnlyList<GridPoint>? TappableCells { get; set; }

    /// <summary>Moves open guides to their next step. Called after a move or the use of a booster.</summary>
    static void GuideNext()
    {
        foreach (var guide in PanelHelper.Open<GuideWindow>()) guide.GuideNext();
    }

    /// <summary>Closes open guides. Called when a level ends or another one starts.</summary>
    static void EndGuides()
    {
        foreach (var guide in PanelHelper.Open<GuideWindow>()) guide.Active = false;
    }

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

    // ---- guides that each player sees once, and never while another guide is open

    /// <summary>Explains special pieces. Called when one is about to appear.</summary>
    void ShowPropGuide()
    {
        if (TestBGuideManager.Instance.frontPropDone || AreGoalsComplete() || IsGuided) return;
        TestBGuideManager.Instance.SetFrontPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Prop>();
    }

    /// <summary>Explains combinations, if two special pieces touch.</summary>
    void ShowCombineGuide()
    {
        if (TestBGuideManager.Instance.combinationPropDone || AreGoalsComplete() || FindCombination().Count == 0 || IsGuided) return;
        TestBGuideManager.Instance.SetCombinationPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Combine>();
    }

    /// <summary>True if a guide is open, or may still open because the level is starting.</summary>
    bool IsGuided => isBeginning || PanelHelper.Open<GuideWindow>().Any();

    /// <summary>Returns the cells of the first group of special pieces that a tap would fire together; empty if there is none.</summary>
    public IReadOnlyList<GridPoint> FindCombination()
    {
        foreach (var group in tapGroups)
            if (group.members is { Count: > 1 } members && pieces[members[0]] is { } first && IsSimpleSpecial(first.type))
                return members.ConvertAll(index => pieces[index]!.Place);
        return [];
    }
}
