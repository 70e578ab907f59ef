using System.Numerics;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Board;

/// <summary>What guides do with the board: they darken it but for a few cells, let only these be tapped, and hear of each move.</summary>
partial class GamePlay
{
    /// <summary>The only cells that hear taps; nothing for all of them.</summary>
    public IReadOnlyList<GridPoint>? TappableCells { get; set; }

    /// <summary>A move or a booster: open guides go on.</summary>
    static void GuideNext()
    {
        foreach (var guide in PanelHelper.Open<GuideWindow>()) guide.GuideNext();
    }

    /// <summary>The level is over, or another one begins.</summary>
    static void EndGuides()
    {
        foreach (var guide in PanelHelper.Open<GuideWindow>()) guide.Active = false;
    }

    /// <summary>Leaves so much light on the board. What stands on these cells is lit as ever, with all that lies on it.</summary>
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

    /// <summary>What a cell takes of the stage, with all of its piece.</summary>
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

    // ---- once for each player, and never while another guide has the word

    /// <summary>A first special piece is about to appear.</summary>
    void ShowPropGuide()
    {
        if (TestBGuideManager.Instance.frontPropDone || AreGoalsComplete() || IsGuided) return;
        TestBGuideManager.Instance.SetFrontPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Prop>();
    }

    /// <summary>Two special pieces touch for the first time.</summary>
    void ShowCombineGuide()
    {
        if (TestBGuideManager.Instance.combinationPropDone || AreGoalsComplete() || FindCombination().Count == 0 || IsGuided) return;
        TestBGuideManager.Instance.SetCombinationPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Combine>();
    }

    /// <summary>At its beginning a level may still have something to explain.</summary>
    bool IsGuided => isBeginning || PanelHelper.Open<GuideWindow>().Any();

    /// <summary>The cells of the first special pieces that go off together.</summary>
    public IReadOnlyList<GridPoint> FindCombination()
    {
        foreach (var group in tapGroups)
            if (group.members is { Count: > 1 } members && pieces[members[0]] is { } first && IsSimpleSpecial(first.type))
                return members.ConvertAll(index => pieces[index]!.Place);
        return [];
    }
}
