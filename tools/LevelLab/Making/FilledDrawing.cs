namespace Cubegrove.LevelLab.Making;

/// <summary>A part of a drawing, filled with pieces of one kind.</summary>
/// <param name="Cell">The piece in the notation of level files.</param>
/// <param name="Origins">The lower left cells of the pieces.</param>
sealed record Part(LevelPiece Piece, string Cell, List<GridPoint> Origins)
{
    public IEnumerable<GridPoint> Cells => Origins.SelectMany(Piece.CellsOf);
}

/// <summary>A drawing, each part of which is filled with pieces.</summary>
sealed record FilledDrawing(Drawing Drawing, View View, List<Part> Parts)
{
    /// <summary>The letters that mark the parts of a drawing.</summary>
    const string Letters = "abc";

    /// <summary>Returns all ways to fill the drawings with the requested pieces.</summary>
    public static IEnumerable<FilledDrawing> Find(List<Drawing> drawings, LevelPlan plan) =>
        from drawing in drawings
        from view in View.All
        where drawing.Allows(view)
        let places = Letters.Select(letter => drawing.Cells(view, letter).ToList()).Where(static place => place.Count > 0).ToList()
        from pieces in Orders(plan.Pieces, places.Count)
        let parts = places.Zip(pieces, (place, part) => Fill(place, part.Piece, part.UsesHardCell || plan.IsHard)).ToList()
        where parts.TrueForAll(static part => part.Origins.Count > 0)
        select new FilledDrawing(drawing, view, parts);

    static Part Fill(List<GridPoint> place, LevelPiece piece, bool isHard) =>
        new(piece, isHard ? piece.HardCell : piece.Cell, piece.Arrange(place));

    /// <summary>
    /// Assigns the kinds of pieces to the parts in all possible orders. A single kind can fill two parts if it has a version for hard
    /// levels.
    /// </summary>
    static IEnumerable<(LevelPiece Piece, bool UsesHardCell)[]> Orders(LevelPiece[] pieces, int partCount)
    {
        if (pieces.Length == partCount)
            return Permutations(pieces).Select(static order => order.Select(static piece => (piece, false)).ToArray());
        return partCount == 2 && pieces is [var one] && one.HardCell != one.Cell ? [[(one, false), (one, true)]] : [];
    }

    static IEnumerable<LevelPiece[]> Permutations(LevelPiece[] pieces) => pieces.Length <= 1 ? [pieces] :
        from first in pieces from rest in Permutations([.. pieces.Where(other => other != first)]) select (LevelPiece[])[first, .. rest];
}
