using System.Numerics;
namespace Cubegrove.Game.Tests.Events;

/// <summary>Solving a jigsaw puzzle by dragging its pieces.</summary>
public sealed class JigsawTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly PuzzlePieceStore puzzle = PuzzleActivityManager.Instance.Puzzles[0];

    public JigsawTests() => game.Screen.Add(new PanelHelper());

    public void Dispose() => game.Dispose();

    PinTuWindow Open(params int[] found)
    {
        foreach (var piece in found) puzzle.AddPiece(piece);
        PinTuWindow.Open(puzzle);
        game.Step(60);
        return PanelHelper.GetPanel<PinTuWindow>()!;
    }

    PinTuTray Tray => game.Screen.All<PinTuTray>().First();
    PieceElement Piece(int index) => game.Screen.All<PieceElement>().Single(piece => piece.Index == index);

    /// <summary>Presses the piece and starts to drag it.</summary>
    void StartDrag(PieceElement piece)
    {
        var pointer = game.Screen.Pointer;
        pointer.Down(piece.OnStage);
        pointer.Move(piece.OnStage + new Vector2(0, 9));
        game.Step();
    }

    void DragBy(Vector2 by)
    {
        game.Screen.Pointer.Move(game.Screen.Pointer.Position + by);
        game.Step();
    }

    /// <summary>
    /// Drags a piece out of the tray to a position on the board, relative to the middle of the lower left cell. Cells are 130 wide.
    /// </summary>
    void DragTo(PieceElement piece, float x, float y)
    {
        StartDrag(piece);
        DragBy(new(0, -200));                                // out of the tray
        var spot = new Node { Position = new(x, y) };
        game.Screen.All<PinTuBoard>().First().Content.Add(spot);
        DragBy(spot.OnStage - piece.OnStage);
        spot.Destroy();
    }

    void Release()
    {
        game.Screen.Pointer.Up(game.Screen.Pointer.Position);
        game.Step(30);
    }

    [Theory]
    [InlineData(21, 30, true)]                               // sideways counts first, although the finger also moves up
    [InlineData(15, 6, false)]
    public void A_sideways_drag_scrolls_the_tray_and_an_upward_drag_lifts_a_piece(float aside, float up, bool scrolls)
    {
        Open(1, 2, 3, 4, 5, 6, 7);
        var piece = Piece(2);
        var place = piece.Position;
        StartDrag(piece);
        DragBy(new(-aside, -up));
        Assert.Equal((scrolls, !scrolls), (Tray.Offset != 0, piece.Position != place));
    }

    [Theory]
    [InlineData(6, 180, 230, 130, 260)]
    [InlineData(6, 200, 260, null, null)]
    [InlineData(2, -400, 300, 0, 260)]                       // beyond the edge the nearest cell counts
    public void A_piece_snaps_into_its_own_cell_and_returns_to_the_tray_from_any_other(int index, float x, float y, int? cellX, int? cellY)
    {
        Open(9, index, 4);
        var (piece, width) = (Piece(index), Tray.TotalWidth);
        var place = piece.Position;
        DragTo(piece, x, y);
        Assert.Equal(width - 125, Tray.TotalWidth);
        Release();

        using var later = TestGame.Start(store: game.Running.Store);
        var isKept = PuzzleActivityManager.Instance.Puzzles[0].PlacedPieces.Contains(index);
        if (cellX == null) Assert.Equal((false, width, place), (isKept, Tray.TotalWidth, piece.Position));
        else Assert.Equal((true, new Vector2(cellX.Value, cellY!.Value)), (isKept, piece.Position));
    }

    [Fact]
    public void A_piece_held_while_the_window_closes_returns_to_the_tray()
    {
        var window = Open(6, 9);
        DragTo(Piece(6), 130, 260);
        window.Close();
        game.Step(30);
        Release();
        Assert.Empty(puzzle.PlacedPieces);

        Open();
        Assert.Equal(2 * 125, Tray.TotalWidth);
        DragTo(Piece(6), 130, 260);
        Release();
        Assert.Equal([6], puzzle.PlacedPieces);
    }

    [Fact]
    public void After_the_last_piece_the_whole_picture_is_shown()
    {
        for (var piece = 0; piece < PuzzlePieceStore.Pieces; piece++) puzzle.AddPiece(piece);
        for (var piece = 1; piece < PuzzlePieceStore.Pieces; piece++) puzzle.PlacePiece(piece);
        var window = Open();
        bool IsWhole() => window.Visible<Picture>().Any(picture => picture.Image == puzzle.Picture);
        Assert.False(IsWhole());
        DragTo(Piece(0), 0, 0);
        Release();
        Assert.True(puzzle.IsComplete && IsWhole());

        PanelHelper.HidePanel<PinTuWindow>();
        Open();
        Assert.True(IsWhole());
        Assert.Empty(game.Screen.All<PieceElement>());
    }

    /// <summary>Picture shown for the first puzzle in the list after a restart.</summary>
    string PictureInList()
    {
        using var later = TestGame.Start(store: game.Running.Store, files: RunningGame.Provided<DataFolder>());
        EventGate.Open();
        PuzzleActivityManager.Instance.Puzzles[0].Date = new("100", new(Clock.Now.AddDays(-1), Clock.Now));
        var pictures = later.Open<PuzzleListWindow>(steps: 2).Visible<PuzzleListElement>().First().Visible<Picture>();
        return pictures
            .Select(static picture => picture.Image)
            .Single(static image => image == "puzzle/unopened" || image.StartsWith("made/"));
    }

    [Fact]
    public void The_list_shows_the_saved_state_of_a_puzzle()
    {
        Assert.Equal("puzzle/unopened", PictureInList());
        var window = Open(6, 9);
        window.OnEscape();                                   // the back key doesn't close this window
        game.Step(30);
        Assert.True(window.Shown);
        game.Tap(window.Visible<Button>().Single(static button => button.Image == "ui/close"));
        Assert.StartsWith("made/", PictureInList());
        RunningGame.Provided<DataFolder>().Replace($"{puzzle.IconName}.png", "no picture"u8);
        Assert.Equal("puzzle/unopened", PictureInList());
    }

    [Fact]
    public void A_chest_shows_its_content_and_opens_after_enough_pieces()
    {
        EventGate.Open();
        puzzle.Date = puzzle.Date with { Period = new(Clock.Now.AddDays(-1), Clock.Now.AddDays(1)) };
        PuzzleActivityManager.Instance.TryStart();
        var window = Open(0, 1, 2, 3, 4);
        string[] Progress() =>
            [.. window.Visible<Bar>().Where(static bar => bar.IsVisible).Select(static bar => bar.Visible<Text>().Single().Value)];
        Assert.Equal(["2/2", "3/6"], Progress());

        var chests = game.Screen.All<PinTuBoxElement>().ToArray();
        game.Tap(chests[1].Chest);
        Assert.True(window.Visible<PrizeDetailLayout>().Any());
        game.Step(30);                                       // so that the next tap is not a double click
        game.Tap(chests[1].Chest);                           // closes the tooltip
        var rockets = PlayerDataManager.Instance.inventory.randomPosRocket.Value;
        game.Tap(chests[0].Chest);
        Assert.Equal(rockets + 1, PlayerDataManager.Instance.inventory.randomPosRocket);
        Assert.True(PanelHelper.GetPanel<MultiItemGetWindow>()!.Active);
        Assert.Equal(["3/6"], Progress());
    }
}
