using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Window of a jigsaw puzzle. The player drags the pieces found so far from a tray to their places on the board.</summary>
public sealed partial class PinTuWindow : WindowBase, IHidesCoins
{
    PuzzlePieceStore? puzzle;
    PictureSlicer? slicer;

    static PuzzleActivityManager Event => PuzzleActivityManager.Instance;

    public static void Open(PuzzlePieceStore puzzle) => PanelHelper.ShowPanel<PinTuWindow>(window => window.Show(puzzle));

    protected override void OnCreated()
    {
        Attach(new HidesBanner());
        mAc_ESC = static () => { };                          // only the button closes the puzzle, not the back key
        foreach (var prize in mPrizes) prize.Tapped += OnPrizeTapped;
    }

    public void Show(PuzzlePieceStore puzzle)
    {
        RemovePieces();
        this.puzzle = puzzle;
        mTextTitle.Localise(puzzle.NameKey);
        if (puzzle.IsComplete) mBoard.ShowWhole(puzzle.Picture);
        else
        {
            slicer = new(puzzle);
            mBoard.ShowGrey(slicer.Grey);
            foreach (var piece in puzzle.PlacedPieces) CreatePiece(piece).RestoreOnBoard();
            foreach (var piece in puzzle.GetUnplacedPieces()) mTray.Fill(CreatePiece(piece));
        }
        Every(1, RefreshPrizes);
        ShowHint();
    }

    PieceElement CreatePiece(int index)
    {
        var piece = new PieceElement(index, slicer![index], mTray, mBoard.Content);
        piece.Placed += OnPlaced;
        piece.Settled += OnSettled;
        return piece;
    }

    void RemovePieces()
    {
        mBoard.Content.Clear();
        mTray.Empty();
        slicer?.Dispose();
        slicer = null;
    }

    protected override void OnHidden()
    {
        RemovePieces();
        mOverlay.Clear();
    }

    /// <summary>Saves a picture of the puzzle in its current state for the list of puzzles, and closes the window.</summary>
    protected override void OnClose()
    {
        if (puzzle != null && mBoard.TakePhoto() is { } photo) PuzzlePhotos.Keep(puzzle, photo);
        foreach (var list in PanelHelper.Open<PuzzleListWindow>()) list.Refill();
        base.OnClose();
    }

    // ---- pieces

    void OnPlaced(PieceElement piece)
    {
        puzzle!.PlacePiece(piece.Index);
        AudioManager.Instance.PlaySound("sound_puzzle_snap");
    }

    void OnSettled(PieceElement piece)
    {
        AudioManager.Instance.PlaySound("sound_create");
        mOverlay.Burst("piece-snaps", on: piece);
        ShowHint();
        if (puzzle!.IsComplete) Celebrate();
    }

    void Celebrate()
    {
        mBoard.ShowWhole(puzzle!.Picture, seconds: .6f);
        mOverlay.Burst("confetti", new(0, mOverlay.Box.Height / 2 + 40), seconds: 6);
        AudioManager.Instance.PlaySound("sound_puzzle_whole");
    }

    /// <summary>
    /// Shows the mascot in the empty tray. It cheers when the puzzle is finished, and otherwise says how to get more pieces.
    /// </summary>
    void ShowHint()
    {
        mHint.Active = !puzzle!.GetUnplacedPieces().Any();
        if (!mHint.Active) return;
        var (textKey, size, animation) = puzzle.IsComplete ? ("WellDone", 1.5f, "cheer") : ("PuzzleListWindowDesc", 1, "idle");
        mTextDesc.Localise(textKey);
        mTextDesc.Scale = new(size);
        mFriend.Figure.Play(animation, loops: true);
    }

    // ---- prizes

    void RefreshPrizes()
    {
        var hasPrizes = puzzle == Event.CurrentPuzzle;
        mTextTime.Active = hasPrizes;
        foreach (var prize in mPrizes) prize.Show(hasPrizes ? puzzle!.GotPieces.Count : null);
    }

    void OnPrizeTapped(PinTuBoxElement box)
    {
        PlayClick();
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        if (Event.CanClaim(box.Prize)) MultiItemGetWindow.Open(Event.ClaimPrize(box.Prize).ToItems(), coinsBefore);
        else mBubble.ShowPrizes(box.Chest, PuzzleActivityManager.Prizes[box.Prize].Content.ToPrizes());
        RefreshPrizes();
    }
}
