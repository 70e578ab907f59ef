using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Board;

/// <summary>What guides do with the board: they darken it, light single cells, and hear of each move.</summary>
partial class GamePlay
{
    static readonly string[] GuideWindows =
    [
        "Guide_1_Window", "Guide_2_Window", "Guide_3_Window", "Guide_4_Window", "Guide_5_Window",
        "GuideWindow_Bubble", "GuideWindow_Balloon", "GuideWindow_Hammer", "GuideWindow_CrossRocket", "GuideWindow_FerrisWheel",
        "TestBGuide_Cube", "TestBGuide_Prop", "TestBGuide_Combine",
    ];

    /// <summary>A move or a booster: open guides go on.</summary>
    internal static void GuideNext()
    {
        foreach (var window in GuideWindows)
            if (PanelHelper.GetPanel(window) is { Shown: true } guide) guide.Nearest<IGuide>()?.GuideNext();
    }

    // ---- once for each player

    /// <summary>A first special piece is about to appear.</summary>
    void ShowPropGuide()
    {
        if (TestBGuideManager.Instance.frontPropDone || AreGoalsComplete()) return;
        TestBGuideManager.Instance.SetFrontPropDone(true);
        PanelHelper.ShowPanel("TestBGuide_Prop");
    }

    /// <summary>Two special pieces touch for the first time.</summary>
    void ShowCombineGuide()
    {
        if (TestBGuideManager.Instance.combinationPropDone || AreGoalsComplete()) return;
        foreach (var group in tapGroups)
        {
            if (group.members.Count < 2) continue;
            foreach (var index in group.members)             // a virus may just have taken one
                if (pieces[index] is { } piece && IsSimpleSpecial(piece.type)) status.combineGuidePositions.Add(piece.Place);
            if (status.combineGuidePositions.Count == 0) continue;
            TestBGuideManager.Instance.SetCombinationPropDone(true);
            PanelHelper.ShowPanel("TestBGuide_Combine");
            return;
        }
    }

    // ---- light and taps

    readonly HashSet<GridPoint> deafCells = [];

    public void SetCellCollidersActive(bool on)
    {
        deafCells.Clear();
        if (!on) deafCells.UnionWith(cells.Select(static cell => cell.Place));
    }

    public void SetCellColliderActiveAt(GridPoint cell, bool on)
    {
        if (on) deafCells.Remove(cell); else deafCells.Add(cell);
    }

    public void TintCells(uint colour)
    {
        foreach (var cell in cellObjects) Tint(cell, colour);
    }

    public void TintBubbleAt(GridPoint place, uint colour) => CellElementAt(place)?.TintBubble(colour);
    public void TintCageAt(GridPoint place, uint colour) => CellElementAt(place)?.TintCage(colour);

    CellElement? CellElementAt(GridPoint place) => cellGrid[place] is { } cell ? cellObjects[cell.cellObjectIndex] : null;

    public void TintPieces(uint colour)
    {
        foreach (var piece in pieces) Tint(ElementOf(piece), colour);
    }

    public void TintPieceAt(GridPoint place, uint colour)
    {
        if (PieceAt(place) is { } piece) Tint(ElementOf(piece), colour);
    }

    static void Tint(Node? node, uint colour)
    {
        foreach (var sprite in node?.All<Sprite>() ?? []) sprite.Tint = colour;
    }
}

/// <summary>A guide that goes on with each move.</summary>
public interface IGuide
{
    void GuideNext();
}
