using System.Numerics;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Shows a part of the designers' sheet as players will see it: the board itself draws it, at rest. The mouse paints with the brush in hand.
/// Pieces that wait beyond the board stand on cells here, too.
/// </summary>
public sealed class EditorBoardView : Node
{
    /// <summary>Half of the height that is seen, from near to far.</summary>
    const float Nearest = 7.5f, Further = 11, Smallest = 7;
    /// <summary>The board stands in the middle between the settings and the palette.</summary>
    const float Lift = .7f, LetterSize = .0085f, SignSize = .5f;
    /// <summary>Designers look through curtains.</summary>
    const float ThinCloth = .6f;
    /// <summary>Where the first column and the lowest row lie on the grid of the game, whatever part is shown.</summary>
    const int Left = 20, Below = 10;
    const int MostRows = LevelCheck.GridSize - 2 * Below;

    static readonly float Side = GamePlay.Scale_X;

    readonly GamePlay picture = new();
    readonly Node lines = new() { Depth = 2 }, places = new() { Order = 9 };
    bool isOutdated = true, isPainting;
    int lowestRow;
    float scroll, zoom;

    /// <summary>Opens the settings of what is there.</summary>
    public event Action<LevelCellData>? Edited;

    static LevelEditorBoard Board => LevelEditorBoard.Instance;

    public EditorBoardView()
    {
        (Wide, Tall) = (true, true);
        Add(picture);
        picture.Add(lines);
        for (var column = 0; column <= LevelEditorBoard.MaxX - LevelEditorBoard.MinX + 1; column++)
            AddLine(new((Left + column) * Side, (Below + MostRows / 2f) * Side), new(.02f, MostRows * Side));
        for (var row = 0; row <= MostRows; row++)
            AddLine(new((Left + (LevelEditorBoard.MaxX - LevelEditorBoard.MinX + 1) / 2f) * Side, (Below + row) * Side), new((LevelEditorBoard.MaxX - LevelEditorBoard.MinX + 1) * Side, .02f));
    }

    void AddLine(Vector2 middle, Vector2 size) => lines.Add(new Sprite("ui/blank") { Position = middle, Size = size, Alpha = .35f });

    protected override void OnShown()
    {
        Board.Changed += Outdate;
        RunningGame.Current.Screen.Resized += Outdate;
    }

    protected override void OnHidden()
    {
        Board.Changed -= Outdate;
        RunningGame.Current.Screen.Resized -= Outdate;
    }

    void Outdate() => isOutdated = true;

    // ---- what is seen

    /// <summary>Every row that is used stands in the picture, whatever the designer looks at.</summary>
    public bool ShowsAll { private get; set => (field, isOutdated) = (value, true); }
    /// <summary>0 shows the top of what can hold pieces, 1 its foot.</summary>
    public float Scroll { set => (scroll, isOutdated) = (value, true); }
    /// <summary>0 is near, 1 far.</summary>
    public float Zoom { set => (zoom, isOutdated) = (value, true); }

    protected override void OnUpdate()
    {
        Paint();
        if (!isOutdated) return;
        isOutdated = false;
        Draw();
    }

    void Draw()
    {
        var bounds = Board.Bounds;
        var isEmpty = bounds.maxX < bounds.minX;
        var (lowest, highest) = isEmpty ? (45, 53) : (bounds.minY, bounds.maxY);
        var (below, above) = isEmpty ? (0, 0) : (LevelCheck.RowsPerScroll * Board.Info.scrollGroups, LevelEditorBoard.RowsOfDropGroup * Board.Info.dropGroups);
        var (bottom, top) = (lowest - below, highest + above);
        var middle = ShowsAll ? (bottom + top) / 2f : (lowest + highest) / 2f + float.Lerp(above, -below, scroll);
        lowestRow = Math.Clamp((int)middle - MostRows / 2, LevelEditorBoard.MinY, LevelEditorBoard.MaxY - MostRows + 1);

        GamePlay.mLevelInfo ??= new();
        picture.ClearBoard();
        picture.BuildLevel(Visible());
        foreach (var curtains in picture.All<CurtainsElement>()) curtains.Alpha = ThinCloth;
        GamePlay.mGameStatus.runState = GameRunState.none;       // it is looked at, not played
        picture.Add(lines, places);
        ShowPlaces();
        picture.Camera.Size = ShowsAll ? MathF.Max(Smallest, (top - bottom) / 2f) : Nearest + Further * zoom;
        picture.Camera.Position = new((Left + (isEmpty ? 50 : (bounds.minX + bounds.maxX) / 2f) - LevelEditorBoard.MinX + .5f) * Side, (middle - lowestRow + Below + .5f) * Side + (ShowsAll ? 0 : Lift));
    }

    /// <summary>A sign on what is left to chance. Column and row of each cell of the board, if the designer wants to see them.</summary>
    void ShowPlaces()
    {
        places.Clear();
        foreach (var cell in Board.Cells)
        {
            if (!IsShown(cell)) continue;
            var (x, y) = PlaceOf(cell);
            if (cell.IsLeftToChance) places.Add(new Sprite("ui/info") { Position = new((x + .8f) * Side, (y + .2f) * Side), Scale = new(SignSize) });
            if (cell.IsVisible && Board.Info.toggleFlag) places.Add(new Sheet { Position = new((x + .5f) * Side, (y + .5f) * Side), Scale = new(LetterSize) }.Add(Label(Violet, size: Small).Show($"{cell.x} {cell.y}")));
        }
    }

    /// <summary>What lies there, on the grid of the game. Every piece has the cells that it needs.</summary>
    LevelData Visible()
    {
        var level = new LevelData { goalsText = LevelLines.GoalLine(EItemType.cube, EColorType.red, 1), dropText = LevelLines.DropLine(EItemType.cube, EColorType.red, 1, 1), moves = 1 };
        var placed = new HashSet<GridPoint>();
        var sheet = Board.ToLevel();
        foreach (var cell in sheet.cells.Where(IsShown))
        {
            var shown = cell.WithoutChance();
            (shown.x, shown.y) = PlaceOf(cell);
            shown.visible = 1;
            placed.Add(new(shown.x, shown.y));
            level.cells.Add(shown);
        }
        foreach (var block in sheet.curtains)
        {
            var cell = Board.CellAt(block.x, block.y)!;
            if (!IsShown(cell)) continue;
            (block.x, block.y) = PlaceOf(cell);
            block.goals.RemoveAll(static goal => goal.itemType == EItemType.none);
            level.curtains.Add(block);
        }
        foreach (var cell in level.cells.ToArray())
            if (cell.itemType != EItemType.none)
                foreach (var covered in PieceShape.Cells(cell.itemType, cell.x, cell.y, cell.size, cell.layers, cell.direction))
                    if (placed.Add(covered)) level.cells.Add(new(covered.x, covered.y));
        return level;
    }

    bool IsShown(LevelCellData cell) => cell.y >= lowestRow && cell.y < lowestRow + MostRows;
    GridPoint PlaceOf(LevelCellData cell) => new GridPoint(cell.x, cell.y) + Shift;
    /// <summary>From the sheet to the grid of the game.</summary>
    GridPoint Shift => new(Left - LevelEditorBoard.MinX, Below - lowestRow);

    /// <summary>Leaves so much light on all but these cells, as a guide does.</summary>
    public void Dim(float light, IEnumerable<GridPoint> lit)
    {
        lines.Active = places.Active = light == 1;
        picture.Dim(light, [.. lit.Select(cell => cell + Shift)]);
    }

    // ---- the mouse

    /// <summary>Column and row of the sheet at a point of the stage.</summary>
    public GridPoint PlaceAt(Vector2 onStage)
    {
        var (place, shift) = (picture.PlaceAt(onStage), Shift);
        return new(place.x - shift.x, place.y - shift.y);
    }

    /// <summary>A click may be over within one step.</summary>
    void Paint()
    {
        var pointer = RunningGame.Current.Screen.Pointer;
        if ((pointer.WasPressed || isPainting) && !pointer.IsOverUi)
        {
            var (x, y) = PlaceAt(pointer.Position);
            if (pointer.WasPressed) Board.BeginStroke(x, y, cell => Edited?.Invoke(cell)); else Board.Stroke(x, y);
            isPainting = true;
        }
        if (pointer.IsHeld || !isPainting) return;
        Board.EndStroke();
        isPainting = false;
    }
}
