namespace Cubegrove.Game.Events;

sealed class PuzzleSamples : Samples
{
    static PuzzleActivityManager Event => PuzzleActivityManager.Instance;

    public PuzzleSamples()
    {
        Window<PinTuWindow>(static window => window.Show(Event.Puzzles[0]), before: static () => Begin(found: 13, placed: 7));
        foreach (var index in Enumerable.Range(0, 8))
        {
            var look = $"Whole{index}";
            Window<PinTuWindow>(window => window.Show(Event.Puzzles[index]), look, before: () => Begin(found: 16, placed: 16, index));
        }
        Window<PinTuWindow>(
            static window => window.Show(Event.Puzzles[1]), variant: "Last", before: static () => Begin(found: 16, placed: 15, puzzle: 1));
        Window<PuzzleListWindow>(before: static () =>
        {
            Begin(found: 16, placed: 16);
            Begin(found: 16, placed: 16, puzzle: 1);
            Begin(found: 5, placed: 0, puzzle: 2);
            foreach (var puzzle in Event.Puzzles.Take(2))
                PuzzlePhotos.Keep(puzzle, RunningGame.Current.Assets.Pictures.Read(puzzle.Picture));
        });
        Window<PuzzleNoticeWindow>();
        Window<PuzzlePieceCollectWidget>();
        Scene("Puzzle", static level => Rivals.ShowMap(Math.Max(level, 60), LevelToken.cupRace, count: 0, static () =>
        {
            Begin(found: 5, placed: 3);
            for (var i = 0; i < PuzzleActivityManager.CountsForPiece; i++) Event.AddPieceProgress();
        }));
    }

    /// <summary>Starts the event of a puzzle now, with a number of pieces found and placed.</summary>
    static void Begin(int found, int placed, int puzzle = 0)
    {
        EventSamples.Unlock();
        EventGate.Open();
        var current = Event.Puzzles[puzzle];
        int[] pieces = [.. Enumerable.Range(0, PuzzlePieceStore.Pieces).Select(static i => i * 7 % PuzzlePieceStore.Pieces)];
        current.Date = current.Date with { Period = new(Clock.Now.AddDays(-1), Clock.Now.AddDays(3)) };
        Event.TryStart();
        foreach (var piece in pieces.Take(found)) current.AddPiece(piece);
        foreach (var piece in pieces.Take(placed)) current.PlacePiece(piece);
    }
}
