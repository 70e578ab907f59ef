namespace Cubegrove.Game.Board;

/// <summary>
/// Applies hits. A direct hit, such as a blast, damages the top layer of a cell, or the piece if there is no layer. A side hit comes from a
/// cube that is removed beside the piece. Only some kinds of pieces take side hits, and coloured ones only from cubes of their colour. Of
/// the layers, only cages and grass take side hits. A chain net protects its piece from them; chains don't.
/// </summary>
partial class GamePlay
{
    /// <summary>Number of the current update step, to recognise several hits in the same one.</summary>
    static int CurrentStep => (int)Clock.StepNumber;

    /// <summary>Applies a direct hit by a blast, a missile or a hammer.</summary>
    /// <param name="strength">Number of layers or hits that it removes.</param>
    public void HitCell(int x, int y, int strength = 1)
    {
        Vibrate();
        if (cellGrid[x, y] is not { curtain: 0 } cell) return;
        if (cell.TopLayer is not EItemType.none and var layer)
        {
            HitLayer(cell, layer, strength);
            return;
        }
        if (pieces[cell.pieceIndex] is not { falling: false } piece) return;
        if (!CanBeHit(piece)) return;
        if (IsSimpleSpecial(piece.type)) TriggerPiece(piece, withGroup: false);
        else if (piece.Has(PieceTraits.Machine)) HitMachine(piece);
        else HitPiece(piece, piece.Has(PieceTraits.LayerByLayer) ? 1 : strength, byCube: null);
    }

    /// <summary>Returns true if a direct hit has an effect on a piece now.</summary>
    static bool CanBeHit(BoardPieceInfo piece) =>
        IsSimpleSpecial(piece.type) || piece.Has(PieceTraits.Machine) || piece.takesDirectHits && TakesHitNow(piece);

    /// <summary>Applies a side hit to the four neighbours of a removed cube.</summary>
    public void HitNeighbours(int x, int y, EColorType colour)
    {
        foreach (var side in GridPoint.Sides)
        {
            if (cellGrid[new GridPoint(x, y) + side] is not { curtain: 0 } cell) continue;
            if (cell.TopLayer is EItemType.cage or EItemType.grass) HitLayer(cell, cell.TopLayer, 1);
            else if (cell.chainNet == 0 && pieces[cell.pieceIndex] is { falling: false } piece)
            {
                if (piece.Has(PieceTraits.Machine)) HitMachine(piece);
                else if (IsHitBy(piece, colour, GetDirection(cell.Place, new(x, y))) && TakesHitNow(piece))
                    HitPiece(piece, 1, colour);
            }
        }
    }

    /// <summary>Returns true if a piece takes a side hit from a cube of this colour.</summary>
    /// <param name="from">Side of the piece on which the cube is.</param>
    public static bool IsHitBy(BoardPieceInfo piece, EColorType colour, EDir from) =>
        piece.takesSideHits
        && (piece.color == EColorType.none || piece.color == colour)
        && (piece.type != EItemType.compass || piece.direction == from)
        && (piece.ColoursLeft == null || piece.FindColorSlot(colour) >= 0);

    /// <summary>
    /// Returns false while a piece is closed, and for a few steps after a hit. A blast that reaches several cells of a large piece is
    /// therefore only one hit.
    /// </summary>
    static bool TakesHitNow(BoardPieceInfo piece) =>
        piece.lastHitFrame < CurrentStep && (piece.openState == EOpenStatus.open || !piece.Has(PieceTraits.HitsWhileOpen));

    /// <param name="byCube">Colour of the cube that causes a side hit; null for a direct hit.</param>
    void HitPiece(BoardPieceInfo piece, int strength, EColorType? byCube)
    {
        piece.slotCursor = piece.layers;
        piece.layers = Math.Max(0, piece.layers - strength);
        RecordHit(piece);
        PlayElementEffect(piece, piece.layers);
        for (; strength > 0; strength--) EmptySlot(piece, byCube);
        if (piece.hitMode == PieceHitMode.hit) CollectGoalItem(piece);
        if (piece.scoreMode == PieceHitMode.hit) status.score += piece.score;
        if (piece.layers == 0) DestroyPiece(piece);
        else
        {
            if (piece.Kind.TraitsAfterHit(piece.layers) is { } traits) piece.Apply(traits);
            if (piece is { type: EItemType.paintedEggshell, color: EColorType.none }) piece.color = byCube ?? PickColour();
            ElementOf(piece)?.Refresh();
        }
    }

    static void RecordHit(BoardPieceInfo piece)
    {
        piece.lastHitFrame = CurrentStep + piece.hitGuardFrames;
        piece.hitThisMove = true;
        piece.charge++;
    }

    // ---- pieces with slots: they hold several items, and each hit removes one

    void EmptySlot(BoardPieceInfo piece, EColorType? byCube)
    {
        if (piece.ColoursLeft != null) StrikeColour(piece, byCube);
        else if (PieceShape.IsIceBreaker(piece.type)) FreeTrack(piece);
        else if (piece.hitMode == PieceHitMode.special && piece.slotCursor > 0)
        {
            piece.slotCursor--;
            var place = ElementOf(piece)?.GetSlotWorldPosition(piece.slotCursor) ?? default;
            PlayHitEffect(piece.type, place, piece.color);
            if (byCube != null || piece.slotCursor < piece.Kind.SlotsForBlasts) CollectGoalItem(piece, piece.color, place);
        }
    }

    /// <summary>
    /// Empties a coloured slot. A side hit empties one of the cube's colour; a direct hit empties the next one or a random one.
    /// </summary>
    void StrikeColour(BoardPieceInfo piece, EColorType? byCube)
    {
        var slot = byCube is { } colour ? piece.FindColorSlot(colour) : piece.PickColorSlot();
        if (slot < 0) return;
        var struck = piece.StrikeColor(slot);
        if (piece.hitMode == PieceHitMode.special)
            CollectGoalItem(piece, struck, ElementOf(piece)?.GetSlotWorldPosition(struck) ?? default);
        else if (piece.type == EItemType.windmill)
        {
            piece.direction = piece.direction.Clockwise;
            ElementOf(piece)?.PlayHit();
        }
    }

    /// <summary>
    /// Removes an ice breaker from the last cell of its track. Other pieces can enter the cell when the ice has moved away.
    /// </summary>
    void FreeTrack(BoardPieceInfo breaker)
    {
        if (breaker.slotCursor == 0) return;
        var track = PieceShape.Cells(breaker.type, breaker.x, breaker.y, breaker.size, breaker.slotCursor--, breaker.direction);
        if (cellGrid[track.Last()] is { } cell) cell.pieceIndex = NullNum;
    }
}
