using System.Numerics;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Shows the open level as players will see it, using the game's own board, and lets the designer paint on it with the mouse. Also shows
/// the rows above and below the board, with a cell under each piece in them. Only a part of the level is visible at a time.
/// </summary>
public sealed class EditorBoardView : Node
{
    /// <summary>Half of the visible height in units at the closest zoom, and how much the zoom can add to it.</summary>
    const float ClosestZoom = 7.5f, ZoomRange = 11;
    /// <summary>Minimum for half of the visible height while all rows are shown.</summary>
    const float SmallestWhole = 7;
    /// <summary>Vertical shift of the camera in units, which centres the board between the settings and the palette.</summary>
    const float Lift = .7f;
    const float CoordinateScale = .0085f, RandomSignScale = .5f;
    /// <summary>Opacity of curtains, so that designers see what is behind them.</summary>
    const float CurtainAlpha = .6f;
    /// <summary>Column and row of the game's board at which the visible part of the level begins.</summary>
    const int Left = 20, Below = 10;
    const int MostRows = LevelCheck.GridSize - 2 * Below, Columns = LevelEditorBoard.MaxX - LevelEditorBoard.MinX + 1;

    static readonly float Side = GamePlay.Scale_X;

    readonly GamePlay picture = new();
    readonly Node lines = new() { Depth = 2 }, markers = new() { Order = 9 };
    bool isOutdated = true, isPainting;
    int lowestRow;
    float scroll, zoom;

    /// <summary>Raised when the designer clicks a cell with a brush that opens the settings of its piece.</summary>
    public event Action<LevelCellData>? Edited;

    static LevelEditorBoard Board => LevelEditorBoard.Instance;

    public EditorBoardView()
    {
        (Wide, Tall) = (true, true);
        Add(picture);
        picture.Add(lines);
        for (var column = 0; column <= Columns; column++)
            AddLine(new((Left + column) * Side, (Below + MostRows / 2f) * Side), new(.02f, MostRows * Side));
        for (var row = 0; row <= MostRows; row++)
            AddLine(new((Left + Columns / 2f) * Side, (Below + row) * Side), new(Columns * Side, .02f));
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

    // ---- visible part

    /// <summary>True to show all rows at once, regardless of scrolling and zoom. Used for screenshots of levels.</summary>
    public bool ShowsAll { private get; set => (field, isOutdated) = (value, true); }
    /// <summary>Scroll position from 0 (the highest rows above the board) to 1 (the lowest rows below it).</summary>
    public float Scroll { set => (scroll, isOutdated) = (value, true); }
    /// <summary>Zoom from 0 (close) to 1 (far).</summary>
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
        var isEmpty = bounds.maxX < bounds.minX;             // then the area of the default board is shown
        var (lowest, highest) = isEmpty ? (45, 53) : (bounds.minY, bounds.maxY);
        var below = isEmpty ? 0 : LevelCheck.RowsPerScroll * Board.Info.scrollGroups;
        var above = isEmpty ? 0 : LevelEditorBoard.RowsOfDropGroup * Board.Info.dropGroups;
        var (bottom, top) = (lowest - below, highest + above);
        var middle = ShowsAll ? (bottom + top) / 2f : (lowest + highest) / 2f + float.Lerp(above, -below, scroll);
        lowestRow = Math.Clamp((int)middle - MostRows / 2, LevelEditorBoard.MinY, LevelEditorBoard.MaxY - MostRows + 1);

        GamePlay.mLevelInfo ??= new();
        picture.ClearBoard();
        picture.BuildLevel(VisiblePart());
        foreach (var curtains in picture.All<CurtainsElement>()) curtains.Alpha = CurtainAlpha;
        GamePlay.mGameStatus.runState = GameRunState.none;       // so that the board does not start to play
        picture.Add(lines, markers);
        ShowMarkers();
        picture.Camera.Size = ShowsAll ? MathF.Max(SmallestWhole, (top - bottom) / 2f) : ClosestZoom + ZoomRange * zoom;
        var centreX = isEmpty ? 50 : (bounds.minX + bounds.maxX) / 2f;
        picture.Camera.Position = new(
            (Left + centreX - LevelEditorBoard.MinX + .5f) * Side,
            (middle - lowestRow + Below + .5f) * Side + (ShowsAll ? 0 : Lift));
    }

    /// <summary>
    /// Marks pieces that the game chooses at random. Shows the coordinates of all cells if the designer has enabled them.
    /// </summary>
    void ShowMarkers()
    {
        markers.Clear();
        foreach (var cell in Board.Cells)
        {
            if (!IsShown(cell)) continue;
            var (x, y) = PlaceOf(cell);
            if (cell.IsRandom)
                markers.Add(new Sprite("ui/info") { Position = new((x + .8f) * Side, (y + .2f) * Side), Scale = new(RandomSignScale) });
            if (!cell.IsVisible || !Board.Info.toggleFlag) continue;
            var sheet = new Sheet { Position = new((x + .5f) * Side, (y + .5f) * Side), Scale = new(CoordinateScale) };
            markers.Add(sheet.Add(Label(Violet, size: Small).Show($"{cell.x} {cell.y}")));
        }
    }

    /// <summary>Copies the visible part of the open level for the game's board. Adds cells under pieces that have none.</summary>
    LevelData VisiblePart()
    {
        var level = new LevelData
        {
            goalsText = LevelLines.GoalLine(EItemType.cube, EColorType.red, 1),
            dropText = LevelLines.DropLine(EItemType.cube, EColorType.red, 1, 1),
            moves = 1,
        };
        var placed = new HashSet<GridPoint>();
        var sheet = Board.ToLevel();
        foreach (var cell in sheet.cells.Where(IsShown))
        {
            var shown = cell.WithFixedValues();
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
    /// <summary>Offset from the coordinates of the open level to those of the game's board.</summary>
    GridPoint Shift => new(Left - LevelEditorBoard.MinX, Below - lowestRow);

    /// <summary>Darkens all cells except for some, as the guide of a level does.</summary>
    /// <param name="light">Brightness of the darkened cells; 1 is normal.</param>
    public void Dim(float light, IEnumerable<GridPoint> lit)
    {
        lines.Active = markers.Active = light == 1;
        picture.Dim(light, [.. lit.Select(cell => cell + Shift)]);
    }

    // ---- mouse

    /// <summary>Returns column and row of the open level at a point of the screen.</summary>
    public GridPoint PlaceAt(Vector2 point)
    {
        var (place, shift) = (picture.PlaceAt(point), Shift);
        return new(place.x - shift.x, place.y - shift.y);
    }

    /// <summary>Paints with the mouse. The button can be pressed and released within the same frame.</summary>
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
