using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Tests.Events;

public sealed class PuzzleTests : IDisposable
{
    readonly MapGame game = new(level: 40, opener: nameof(PuzzleActivityManager));
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public void Dispose() => game.Dispose();

    static PuzzleActivityManager Event => PuzzleActivityManager.Instance;

    /// <summary>Starts a puzzle whose period began yesterday and ends after this many days. With 0 days it is already over.</summary>
    static PuzzlePieceStore Begin(int index = 0, int daysLeft = 3)
    {
        EventGate.Open();
        var puzzle = Event.Puzzles[index];
        puzzle.Date = puzzle.Date with { Period = new(Clock.Now.AddDays(-1), Clock.Now.AddDays(daysLeft)) };
        MapUpkeep.Run(MapUpkeep.Table);
        return puzzle;
    }

    static void Find(PuzzlePieceStore puzzle, int pieces)
    {
        for (var piece = 0; piece < pieces; piece++) puzzle.AddPiece(piece);
    }

    [Fact]
    public void Each_puzzle_runs_once_and_its_pieces_are_kept()
    {
        MapUpkeep.Run(MapUpkeep.Table);
        Assert.False(Event.IsValid || Event.AddPieceProgress());

        var puzzle = Begin();
        Find(puzzle, 5);
        Assert.Equal(puzzle, Event.CurrentPuzzle);
        game.Game.MoveClock(TimeSpan.FromDays(3));
        MapUpkeep.Run(MapUpkeep.Table);
        Assert.Equal((false, true, 5), (Event.IsValid, puzzle.IsOpen, puzzle.GotPieces.Count));

        game.Game.MoveClock(TimeSpan.FromDays(-2));          // a clock that was set back
        MapUpkeep.Run(MapUpkeep.Table);
        Assert.False(Event.IsValid);
    }

    [Theory]
    [InlineData(40, 2)]
    [InlineData(ProgressManager.LevelCount - 50, 1)]
    public void Winning_levels_gives_puzzle_pieces(int level, int levelsForPiece)
    {
        game.Reach(level);
        var puzzle = Begin();
        for (var won = 0; won < 4; won++) Managers.Notify<ILevelWonListener>(static manager => manager.OnLevelWon(3));
        Assert.Equal(4 / levelsForPiece, puzzle.GotPieces.Count);
    }

    [Fact]
    public void With_a_complete_puzzle_new_pieces_go_to_the_latest_incomplete_one()
    {
        var (first, second) = (Begin(0, daysLeft: 0), Begin(1, daysLeft: 0));
        var current = Begin(2);
        Find(second, PuzzlePieceStore.Pieces - 1);
        Find(current, PuzzlePieceStore.Pieces);
        for (var i = 0; i < 4; i++) Event.AddPieceProgress();
        Assert.Equal((1, 16, 16), (first.GotPieces.Count, second.GotPieces.Count, current.GotPieces.Count));
    }

    [Fact]
    public void Invalid_entries_of_a_damaged_list_of_pieces_are_ignored()
    {
        game.Game.Running.Store.Set("PuzzleGameTest_100_HasGet", "3,x,99,-1,15,3,7");
        var puzzle = Event.Puzzles[0];
        Assert.Equal([3, 15, 7], puzzle.GotPieces);
        puzzle.AddPiece(1);
        Assert.Equal([3, 15, 7, 1], puzzle.GotPieces);
    }

    [Theory]
    [InlineData(0, 2, 0, 1, 0)]
    [InlineData(1, 8, 100, 0, 1)]
    [InlineData(2, 16, 200, 0, 2)]
    public void Each_prize_needs_its_number_of_pieces_and_is_given_once(int prize, int pieces, int coins, int rockets, int hammers)
    {
        var puzzle = Begin();
        Find(puzzle, pieces - 1);
        var before = (Coins: inventory.gold.Value, Rockets: inventory.randomPosRocket.Value, Hammers: inventory.hammerNum.Value);
        Event.ClaimPrize(prize);
        Assert.Equal(before, (inventory.gold, inventory.randomPosRocket, inventory.hammerNum));

        puzzle.AddPiece(pieces - 1);
        for (var i = 0; i < 2; i++) Event.ClaimPrize(prize);
        Assert.Equal(
            (before.Coins + coins, before.Rockets + rockets, before.Hammers + hammers),
            (inventory.gold, inventory.randomPosRocket, inventory.hammerNum));
    }

    /// <summary>Each point of the picture belongs to one piece, or lies on the border of two.</summary>
    [Fact]
    public void The_pieces_of_every_puzzle_cover_the_picture_exactly()
    {
        const int cell = 40, size = cell * PuzzlePieceStore.Side;
        var white = new Pixels(size, size);
        white.Bytes.AsSpan().Fill(255);
        foreach (var puzzle in Event.Puzzles)
        {
            var covered = new int[size * size];
            for (var piece = 0; piece < PuzzlePieceStore.Pieces; piece++)
            {
                var left = piece / PuzzlePieceStore.Side * cell;
                var top = (PuzzlePieceStore.Side - 1 - piece % PuzzlePieceStore.Side) * cell;
                var cut = Cardboard.Cut(white, puzzle.Tabs.Outline(piece, left, top, cell), new(0, 0, size, size));
                for (var i = 0; i < covered.Length; i++) covered[i] += cut.Bytes[4 * i + 3];
            }
            Assert.All(covered, static alpha => Assert.InRange(alpha, 160, 350));
        }
    }

    [Fact]
    public void New_pieces_fly_to_the_puzzle_entry_which_opens_the_puzzle_and_after_its_end_the_list()
    {
        var puzzle = Begin();
        Event.AddPieceProgress();
        Event.AddPieceProgress();
        Assert.Equal("2/2", ((IHomeEntrySource)Event).Sign!.Note);
        game.Visit();
        Assert.Equal("0/2", ((IHomeEntrySource)Event).Sign!.Note);
        Assert.False(PanelHelper.GetPanel<PuzzlePieceCollectWidget>()!.Active);

        game.Game.Tap(HomeEntry.Of(Event)!);
        Assert.True(MapGame.IsOpen<PinTuWindow>());
        PanelHelper.HidePanel<PinTuWindow>();

        game.Game.SetClock(puzzle.Date.Period.End);
        MapUpkeep.Run(MapUpkeep.Table);
        game.Game.Step(61);
        game.Game.Tap(HomeEntry.Of(Event)!);
        Assert.True(MapGame.IsOpen<PuzzleListWindow>());
    }
}
