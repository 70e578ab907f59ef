using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Event in which won levels bring the pieces of a jigsaw puzzle. Each run of the event has a puzzle of its own, and prizes for
/// the number of pieces found. Players keep the pieces, and can go on with the puzzle after the event.
/// Not released yet, and no run is scheduled: see <see cref="EventGate"/>.
/// </summary>
public sealed class PuzzleActivityManager() : DatedEventManager(
    "zvq_KeyIsValid_PuzzleActivityManager", "zvq_KeyEndTime_PuzzleActivityManager", "zvq_KeyOpenStatus_PuzzleActivityManager"),
    ILevelWonListener, IMapAnimation, IHomeEntrySource
{
    const int None = -1;
    /// <summary>Points that bring a piece. A won level counts one or two points: <see cref="countRate"/>.</summary>
    public const int CountsForPiece = 2;
    /// <summary>Number of levels at the end of the game in which each win brings a piece. At earlier levels it takes two wins.</summary>
    const int LastLevels = 50;

    readonly Saved<int> curActivityID = new("zvq_KeyCurActivityID_PuzzleActivityManager", None),
        countRate = new("zvq_KeyCountRate_PuzzleActivityManager", 1), count = new("zvq_KeyCount_PuzzleActivityManager");
    /// <summary>Indices of the prizes that were claimed.</summary>
    readonly SavedSet<int> prizeStatus = new("zvq_KeyGetPrizeStatus_PuzzleActivityManager");
    /// <summary>
    /// Number of new pieces that still have to fly to the entry on the home screen. The entry shows 2/2 until they arrive.
    /// </summary>
    int newPieces;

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

    // ---- schedule

    protected override int FirstLevel => EventGate.UnlockLevel;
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

    /// <summary>Puzzle of the running event, which brings prizes; null if none runs.</summary>
    public PuzzlePieceStore? CurrentPuzzle => IsUnlocked && IsValid ? Puzzles.FirstOrDefault(puzzle => puzzle.Id == curActivityID) : null;

    // ---- pieces

    /// <summary>
    /// Counts a won level. Returns true if the player gets a piece for it. The piece belongs to
    /// the current puzzle or, if that has all its pieces, to the latest puzzle with missing ones.
    /// </summary>
    public bool AddPieceProgress()
    {
        if (!IsUnlocked) return false;
        count.Value += countRate;
        if (count < CountsForPiece) return false;
        count.Value = 0;
        if (FindPuzzleToFill() is not { } puzzle) return false;
        puzzle.AddPiece(puzzle.FindMissingPiece()!.Value);
        newPieces++;
        return true;
    }

    PuzzlePieceStore? FindPuzzleToFill() => Puzzles.Reverse().Where(static puzzle => puzzle.IsOpen).Prepend(CurrentPuzzle)
        .FirstOrDefault(static puzzle => puzzle is { HasAllPieces: false });

    void ILevelWonListener.OnLevelWon(int stars) => AddPieceProgress();

    // ---- prizes

    /// <summary>Prizes, and the numbers of pieces that the player must have found for them.</summary>
    public static readonly IReadOnlyList<(int Pieces, RewardBundle Content)> Prizes =
    [
        (2, Goods.Of(rockets: 1, bombs: 1, colourBalls: 1, lifeMinutes: 30)),
        (8, Goods.Of(coins: 100, hammers: 1, crossRockets: 1, ferrisWheels: 1)),
        (16, Goods.Of(coins: 200, hammers: 2, crossRockets: 2, ferrisWheels: 2)),
    ];

    public bool IsPrizeUnclaimed(int prize) => CurrentPuzzle != null && !prizeStatus.Contains(prize);

    public bool CanClaim(int prize) => IsPrizeUnclaimed(prize) && CurrentPuzzle!.GotPieces.Count >= Prizes[prize].Pieces;

    /// <summary>Gives a prize and returns it; returns an empty bundle if it can't be claimed.</summary>
    public RewardBundle ClaimPrize(int prize)
    {
        if (!CanClaim(prize)) return new();
        prizeStatus.Add(prize);
        Give(Prizes[prize].Content, ItemChangeReason.PuzzleActivity);
        AdjustEventTable.TrackMoment($"puzzle_prize_{prize + 1}");
        return Prizes[prize].Content;
    }

    // ---- on the map and the home screen

    /// <summary>Shows the new pieces flying to the event's entry.</summary>
    bool IMapAnimation.Play(Action done)
    {
        if (newPieces == 0 || HomeEntry.Of(this) is not { } entry) return false;
        PanelHelper.ShowPanel<PuzzlePieceCollectWidget>(widget =>
        {
            widget.SetOnClosed(OnArrived + done);
            widget.PlayCollectFly(newPieces, entry);
        }, onMissing: done);
        return true;

        void OnArrived() => newPieces = 0;
    }

    /// <summary>The entry stays visible after the event, so that the player can still finish the puzzle.</summary>
    HomeSign? IHomeEntrySource.Sign
    {
        get
        {
            if (CurrentPuzzle is not { } puzzle)
                return IsUnlocked && Puzzles.Any(static puzzle => puzzle.IsOpen) ? new("puzzle/piece", null) : null;
            var claimable = Enumerable.Range(0, Prizes.Count).Count(CanClaim);
            var points = newPieces > 0 ? CountsForPiece : count;
            return new("puzzle/piece", GetRemainingSeconds())
            {
                BadgeCount = claimable,
                Part = (float)puzzle.GotPieces.Count / PuzzlePieceStore.Pieces,
                Note = claimable == 0 && countRate < CountsForPiece ? $"{points}/{CountsForPiece}" : "",
            };
        }
    }

    void IHomeEntrySource.OnTapped()
    {
        if (CurrentPuzzle is { } puzzle) PinTuWindow.Open(puzzle); else PanelHelper.ShowPanel<PuzzleListWindow>();
    }
}
