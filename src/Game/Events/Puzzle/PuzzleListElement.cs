namespace Cubegrove.Game.Events;

/// <summary>Cell of the list of puzzles. Shows a placeholder until the puzzle's event begins.</summary>
public sealed class PuzzleListElement : Element
{
    const float Size = 316, Inside = Size * PinTuBoard.PictureInFrame;

    static readonly string[] Placeholders = ["puzzle/unknown-violet", "puzzle/unknown-sky", "puzzle/unknown-lime", "puzzle/unknown-rose"];

    readonly Picture mIcon = new("ui/blank") { Width = Inside, Height = Inside }, mUnknow = new("ui/blank") { Width = Inside };
    readonly Badge mTextProgress = Badge(Violet);
    readonly Text mTextName = Label(Violet);
    PuzzlePieceStore? puzzle;

    public PuzzleListElement()
    {
        var mBG = new Button("puzzle/frame") { Width = Size }.With(mIcon, mUnknow, mTextProgress.At(BottomRight, over: 4));
        mBG.OnTap(OnClick);
        mTextName.Height = 36;                               // the same for all names, so that rows are equally high
        Fill(Column(mBG, mTextName).Gap(Small).Wide());
    }

    public void Show(PuzzlePieceStore puzzle)
    {
        this.puzzle = puzzle;
        mTextName.Localise(puzzle.IsOpen ? puzzle.NameKey : "StayTuned");
        (mIcon.Active, mUnknow.Active, mTextProgress.Active) = (puzzle.IsOpen, !puzzle.IsOpen, puzzle.IsOpen);
        mUnknow.Image = Placeholders[puzzle.Id % Placeholders.Length];
        if (!puzzle.IsOpen) return;
        mIcon.Image = PuzzlePhotos.Find(puzzle) ?? "puzzle/unopened";
        mTextProgress.Caption.Show($"{puzzle.GotPieces.Count}/{PuzzlePieceStore.Pieces}");
    }

    void OnClick()
    {
        if (puzzle is { IsOpen: true }) PinTuWindow.Open(puzzle); else SimpleInfoTipWindow.Tell("StayTuned");
    }
}
