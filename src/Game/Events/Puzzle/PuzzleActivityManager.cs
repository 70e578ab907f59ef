using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Won levels bring pieces of a picture, which the player puts together. Each puzzle has its date, and prizes while that lasts; its pieces
/// stay with the player. None has begun yet.
/// </summary>
public sealed class PuzzleActivityManager() : DatedEventManager("zvq_KeyIsValid_PuzzleActivityManager", "zvq_KeyEndTime_PuzzleActivityManager", "zvq_KeyOpenStatus_PuzzleActivityManager"),
    IWinsWithLevel, IPlaysOnMap, IStandsOnHome
{
    const int None = -1;
    public const int CountsForPiece = 2;
    /// <summary>Whoever comes near the last levels finds a piece in each.</summary>
    const int LastLevels = 50;

    readonly Saved<int> curActivityID = new("zvq_KeyCurActivityID_PuzzleActivityManager", None), countRate = new("zvq_KeyCountRate_PuzzleActivityManager", 1), count = new("zvq_KeyCount_PuzzleActivityManager");
    /// <summary>The places of those that were taken.</summary>
    readonly SavedSet<int> prizeStatus = new("zvq_KeyGetPrizeStatus_PuzzleActivityManager");
    /// <summary>Found since the player was last on the map. Its sign there says 2/2 until they have landed.</summary>
    int found;

    public static PuzzleActivityManager Instance => RunningGame.Get<PuzzleActivityManager>();

    public IReadOnlyList<PuzzlePieceStore> Puzzles { get; } =
    [
        new(100, "puzzle/picnic", new("v^^ ^^^ v^^ ^vv", ">>>< ><>< ><<>")),
        new(101, "puzzle/harbour", new("^^^ v^v v^v vvv", "<<>< <><< >>>>")),
        new(102, "puzzle/stars", new("^vv v^v ^^^ ^^v", "><<> <<<< >><>")),
        new(103, "puzzle/snow", new("^vv v^v vvv ^^^", ">>>> <>>> ><<>")),
        new(104, "puzzle/balloons", new("v^^ ^^v vv^ v^v", "><<> >><> >><>")),
        new(105, "puzzle/blossom", new("v^v vv^ vvv vv^", ">>>> <>>< >><>")),
        new(106, "puzzle/desert", new("^v^ ^vv vvv ^^v", "<<>< >>>< >>><")),
        new(107, "puzzle/harvest", new("^vv ^v^ ^^^ vvv", ">>>< <>>< ><<>")),
    ];

    // ---- its dates

    protected override int FirstLevel => EventGate.From(0);
    protected override IEnumerable<EventDate> Calendar => Puzzles.Select(static puzzle => puzzle.Date);

    protected override void Reset()
    {
        (curActivityID.Value, count.Value) = (None, 0);
        prizeStatus.Clear();
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        curActivityID.Value = Puzzles.First(puzzle => puzzle.Date.Period == period).Id;
        countRate.Value = ProgressManager.Instance.currentLevelIndex < ProgressManager.LevelCount - LastLevels ? 1 : CountsForPiece;
        AdjustEventTable.TrackMoment("puzzle_begun");
    }

    /// <summary>The one that prizes are given for, while it runs.</summary>
    public PuzzlePieceStore? CurrentPuzzle => IsUnlocked && IsValid ? Puzzles.FirstOrDefault(puzzle => puzzle.Id == curActivityID) : null;

    // ---- its pieces

    /// <summary>Of a puzzle that runs, or else of the last one that isn't complete. Yes, if there was one.</summary>
    public bool AddPieceProgress()
    {
        if (!IsUnlocked) return false;
        count.Value += countRate;
        if (count < CountsForPiece) return false;
        count.Value = 0;
        if (Puzzles.Reverse().Where(static puzzle => puzzle.IsOpen).Prepend(CurrentPuzzle).FirstOrDefault(static puzzle => puzzle is { HasAllPieces: false }) is not { } puzzle) return false;
        puzzle.AddPiece(puzzle.FindMissingPiece()!.Value);
        found++;
        return true;
    }

    void IWinsWithLevel.OnLevelWon(int stars) => AddPieceProgress();

    // ---- its prizes

    /// <summary>Each for so many pieces found, whether they are placed or not.</summary>
    public static readonly IReadOnlyList<(int Pieces, RewardBundle Content)> Prizes =
    [
        (2, Goods.Of(rockets: 1, bombs: 1, colourBalls: 1, lifeMinutes: 30)),
        (8, Goods.Of(coins: 100, hammers: 1, crossRockets: 1, ferrisWheels: 1)),
        (16, Goods.Of(coins: 200, hammers: 2, crossRockets: 2, ferrisWheels: 2)),
    ];

    public bool IsPrizeUnclaimed(int prize) => CurrentPuzzle != null && !prizeStatus.Contains(prize);

    public bool CanClaim(int prize) => IsPrizeUnclaimed(prize) && CurrentPuzzle!.GotPieces.Count >= Prizes[prize].Pieces;

    /// <summary>Gives a prize of the puzzle. Nothing is in it if it can't be taken.</summary>
    public RewardBundle ClaimPrize(int prize)
    {
        if (!CanClaim(prize)) return new();
        prizeStatus.Add(prize);
        Give(Prizes[prize].Content, ItemChangeReason.PuzzleActivity);
        AdjustEventTable.TrackMoment($"puzzle_prize_{prize + 1}");
        return Prizes[prize].Content;
    }

    // ---- where it shows

    /// <summary>What was found since the player was last here flies to the puzzles.</summary>
    bool IPlaysOnMap.Play(Action done)
    {
        if (found == 0 || HomeEntry.Of(this) is not { } entry) return false;
        PanelHelper.ShowPanel<PuzzlePieceCollectWidget>(widget =>
        {
            widget.SetOnClosed(Land + done);
            widget.PlayCollectFly(found, entry);
        }, onMissing: done);
        return true;

        void Land() => found = 0;
    }

    /// <summary>Whose puzzle is over can still finish it.</summary>
    HomeSign? IStandsOnHome.Sign
    {
        get
        {
            if (CurrentPuzzle is not { } puzzle) return IsUnlocked && Puzzles.Any(static puzzle => puzzle.IsOpen) ? new("puzzle/piece", null) : null;
            var waiting = Enumerable.Range(0, Prizes.Count).Count(CanClaim);
            return new("puzzle/piece", GetRemainingSeconds())
            {
                Waiting = waiting,
                Part = (float)puzzle.GotPieces.Count / PuzzlePieceStore.Pieces,
                Note = waiting == 0 && countRate < CountsForPiece ? $"{(found > 0 ? CountsForPiece : count.Value)}/{CountsForPiece}" : "",
            };
        }
    }

    void IStandsOnHome.OnTapped()
    {
        if (CurrentPuzzle is { } puzzle) PinTuWindow.Open(puzzle); else PanelHelper.ShowPanel<PuzzleListWindow>();
    }
}
