using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>The layers that can cover a cell (cages, grass, chain nets, chains and bubbles), and the locks of cells.</summary>
partial class GamePlay
{
    const int LayerScore = 50, BubbleScore = 20;

    /// <summary>Applies a hit to a layer. Further hits on the cell in the same step are ignored.</summary>
    void HitLayer(BoardCell cell, EItemType layer, int strength)
    {
        if (cell.lastHitFrame >= CurrentStep) return;
        cell.lastHitFrame = CurrentStep;
        ref var left = ref cell.Layer(layer);
        left = Math.Max(0, left - strength);
        status.lastShuffleMove = -1;
        PlayElementEffect(layer, EColorType.none, 1, cell.x, cell.y, left);
        RefreshCell(cell);
        if (layer == EItemType.chainNet)
        {
            // each net shows only its links to the right and downwards, so the nets to the left and above must change, too
            RefreshNetEdges(cell.x - 1, cell.y);
            RefreshNetEdges(cell.x, cell.y + 1);
        }
        if (left > 0) return;
        if (PieceAt(cell.Place) is { type: EItemType.shelf or EItemType.cementWall }) FindWallGroups();
        CollectGoalItem(layer, EColorType.none, 1, 0, CentreOf(cell.x, cell.y), flies: true);
        status.score += LayerScore;
    }

    void RefreshCell(BoardCell cell) => cellObjects[cell.cellObjectIndex].Refresh();

    void RefreshNetEdges(int x, int y)
    {
        if (cellGrid[x, y] is { chainNet: > 0 } cell) cellObjects[cell.cellObjectIndex].RefreshChainNetEdges();
    }

    // ---- bubbles and grass

    void PopBubbleAt(int x, int y)
    {
        if (cellGrid[x, y] is not { bubble: > 0 } cell) return;
        cell.bubble = 0;
        PlayElementEffect(EItemType.bubble, EColorType.none, 1, x, y, 0);
        RefreshCell(cell);
        CollectGoalItem(EItemType.bubble, EColorType.none, 1, 0, CentreOf(x, y), flies: true);
        status.score += BubbleScore;
        SoundThrottle.Instance.Play("sound_bubble_destroy", .1f);
    }

    /// <param name="raisesGoal">True if the goal then requires one bubble more.</param>
    public void AddBubbleAt(int x, int y, bool raisesGoal)
    {
        if (cellGrid[x, y] is not { bubble: 0 } cell)
        {
            if (!raisesGoal) LoseBubble();
            return;
        }
        cell.bubble = 1;
        RefreshCell(cell);
        if (raisesGoal) ChangeGoalNeed(EItemType.bubble, 1);
    }

    /// <summary>Lowers the goal for a bubble that couldn't land, unless a cannon can shoot another one.</summary>
    public void LoseBubble()
    {
        foreach (var piece in pieces)
            if (piece.type is EItemType.bubbleCannon_left or EItemType.bubbleCannon_right) return;
        DecreaseGoalNeed(EItemType.bubble);
    }

    /// <param name="raisesGoal">True if the goal then requires one piece of grass more.</param>
    public void AddGrassAt(int x, int y, bool raisesGoal)
    {
        if (cellGrid[x, y] is not { grass: 0 } cell) return;
        cell.grass = 1;
        RefreshCell(cell);
        if (raisesGoal) ChangeGoalNeed(EItemType.grass, 1);
    }

    /// <summary>Sends a bubble to each of the 2 × 2 cells that a removed bathtub covered, and to each cell around them.</summary>
    void SprayBubblesAround(int x, int y, Vector2 from)
    {
        var targets = new List<GridPoint>();
        for (var row = y - 1; row <= y + 2; row++)
            for (var column = x - 1; column <= x + 2; column++)
                if (cellGrid[column, row] is { bubble: 0 } cell && TakesMissiles(cell)) targets.Add(new(column, row));
        BubbleCannonWindow.Instance?.SpawnMissiles(targets, from);
    }

    /// <summary>Sends grass from a grass generator to its own cell and to those above and below.</summary>
    void LaunchGrassMissiles(int x, int y, Vector2 from)
    {
        for (var row = y - 1; row <= y + 1; row++)
        {
            if (cellGrid[x, row] is not { grass: 0 } cell || !TakesMissiles(cell)) continue;
            var missile = new GrassMissileElement { Position = from };
            mContent.Add(missile);
            missile.FlyTo(x, row);
        }
    }

    /// <summary>Returns true if launched bubbles and grass can land on the cell.</summary>
    bool TakesMissiles(BoardCell cell) =>
        pieces[cell.pieceIndex] is not { } piece || piece.size == 1 && !piece.Has(PieceTraits.Permanent);

    // ---- targets of launchers

    /// <summary>Returns the cells at which a bubble cannon may aim.</summary>
    public List<GridPoint> ListOpenCells() =>
        ListCells(cell => cell.bubble == 0 && pieces[cell.pieceIndex]?.Has(PieceTraits.Permanent) != true);

    /// <summary>Returns the cells that have neither a piece nor curtains nor a layer, except for bubbles.</summary>
    public List<GridPoint> GetEmptyFreeCells() =>
        ListCells(static cell => cell is { pieceIndex: NullNum, curtain: 0, TopLayer: EItemType.none });

    /// <summary>Returns all cells with this layer. For bubbles, returns only those that contain a cube.</summary>
    public List<GridPoint> ListCellsWithLayer(EItemType layer) => layer switch
    {
        EItemType.bubble => ListCells(cell => cell.bubble > 0 && pieces[cell.pieceIndex] is { type: EItemType.cube }),
        EItemType.cage or EItemType.grass or EItemType.chainNet or EItemType.chains => ListCells(cell => cell.Layer(layer) > 0),
        _ => [],
    };

    List<GridPoint> ListCells(Predicate<BoardCell> test) => [.. from cell in cells where test(cell) select cell.Place];

    // ---- locks: no piece can enter a locked cell

    /// <summary>
    /// Locks cells that an effect is about to hit, or releases them. While a cell is locked, <see cref="IsBoardSettled"/> returns false.
    /// </summary>
    public void SetCellsLocked(IEnumerable<GridPoint> places, bool release)
    {
        foreach (var place in places)
            if (cellGrid[place] is { } cell) cell.lockA = Math.Max(0, cell.lockA + (release ? -1 : 1));
    }

    /// <summary>
    /// Locks the cells under the track of an ice breaker, or releases them. These locks don't affect <see cref="IsBoardSettled"/>.
    /// </summary>
    public void SetCellsTrackLocked(IEnumerable<GridPoint> places, bool release)
    {
        foreach (var place in places)
            if (cellGrid[place] is { } cell) cell.lockB = Math.Max(0, cell.lockB + (release ? -1 : 1));
    }
}
