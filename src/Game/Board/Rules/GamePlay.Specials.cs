namespace Cubegrove.Game.Board;

/// <summary>
/// Fires special pieces: rockets, bombs and colour balls. A tap fires a special piece together with those beside it, which combines their
/// effects; a hit fires it alone. This code removes the pieces, and an <see cref="Activation"/> then hits the cells.
/// </summary>
partial class GamePlay
{
    /// <summary>Returns true for special pieces that can be on the board, and false for their combinations.</summary>
    public static bool IsSimpleSpecial(EItemType type) => type is EItemType.rocket or EItemType.bomb or EItemType.colorBall;

    /// <param name="withGroup">True to fire it together with the special pieces beside it.</param>
    void TriggerPiece(BoardPieceInfo piece, bool withGroup)
    {
        int[] fired = withGroup && GetGroupOfPiece(piece.index) is { } group ? [.. group] : [piece.index];
        int balls = 0, bombs = 0, rockets = 0;
        var colour = EColorType.none;
        var places = new List<GridPoint>(fired.Length);
        foreach (var index in fired)
        {
            if (pieces[index] is not { } special) continue;
            switch (special.type)
            {
                case EItemType.colorBall: (balls, colour) = (balls + 1, special.color); break;
                case EItemType.bomb: bombs++; break;
                case EItemType.rocket: rockets++; break;
            }
            places.Add(special.Place);
            var element = DetachPiece(special);
            if (fired.Length == 1) element?.Destroy(); else element?.MergeInto(piece.x, piece.y);
            status.score += special.score;
            Managers.Notify<IBoardListener>(manager => manager.OnCleared(special.type, EColorType.none, special.x, special.y));
            PopBubbleAt(special.x, special.y);
        }
        Fire(Combine(balls, bombs, rockets), piece, colour, places);
    }

    static EItemType Combine(int balls, int bombs, int rockets) => (balls, bombs, rockets) switch
    {
        ( > 1, _, _) => EItemType.colorBall_2,
        (1, > 0, _) => EItemType.colorBall_bomb,
        (1, _, > 0) => EItemType.colorBall_rocket,
        (1, _, _) => EItemType.colorBall,
        (_, > 1, _) => EItemType.bomb_2,
        (_, 1, > 0) => EItemType.rocket_bomb,
        (_, 1, _) => EItemType.bomb,
        (_, _, > 1) => EItemType.rocket_2,
        (_, _, 1) => EItemType.rocket,
        _ => EItemType.none,
    };

    /// <summary>Starts the activation, which releases at its end what is locked here.</summary>
    void Fire(EItemType kind, BoardPieceInfo piece, EColorType colour, List<GridPoint> places)
    {
        const float delay = .3f;                             // time for the combined pieces to fly together
        var (x, y) = (piece.x, piece.y);
        switch (kind)
        {
            case EItemType.rocket: StartActivation(new RocketBlastEffect(), x, y).Play(x, y, piece.rocketType); return;
            case EItemType.bomb: StartActivation(new BombBlastEffect(), x, y).Play(x, y); return;
            case EItemType.colorBall: FireColourBall(EItemType.none, 0); return;
            case EItemType.none: return;
        }
        React(CharacterReaction.smile);
        Managers.Notify<IBoardListener>(manager => manager.OnCombined(kind, x, y));
        switch (kind)
        {
            case EItemType.colorBall_rocket: FireColourBall(EItemType.rocket, delay); break;
            case EItemType.colorBall_bomb: FireColourBall(EItemType.bomb, delay); break;
            case EItemType.rocket_2: StartActivation(new DoubleRocketComboEffect(), x, y).Play(x, y, delay); break;
            case EItemType.rocket_bomb:
                AddBusy();
                PauseFor(1.7f);
                StartActivation(new RocketBombComboEffect(), x, y).Play(x, y, delay);
                break;
            case EItemType.bomb_2:
                AddBusy();
                PauseFor(1.9f);
                StartActivation(new DoubleBombComboEffect(), x, y).Play(x, y, delay);
                break;
            case EItemType.colorBall_2:
                AddBusy();
                status.doubleColorBallEffects++;
                PauseFor(3.4f);
                StartActivation(new DoubleColorBallComboEffect(), x, y).Play(x, y, delay);
                break;
        }

        void FireColourBall(EItemType becomes, float wait)
        {
            AddBusy();
            AddSettleHold();
            StartActivation(new ColorBallBlastEffect(), x, y).Play(becomes, colour, wait, places);
        }
    }

    /// <summary>Adds an activation at the centre of a cell, in front of the pieces.</summary>
    T StartActivation<T>(T activation, int x, int y) where T : Node
    {
        activation.Position = CentreOf(x, y);
        mContent.Add(activation);
        return activation;
    }

    /// <summary>
    /// Fires the first piece of the list that is still on the board, unless it is falling. Returns false if no piece of the list is left.
    /// </summary>
    public bool TriggerFirstPiece(List<int> indexes)
    {
        foreach (var index in indexes)
        {
            if (pieces[index] is not { } piece) continue;
            if (!piece.falling) TriggerPiece(piece, withGroup: false);
            return true;
        }
        return false;
    }

    /// <summary>Returns all positions of a row or column within the border, including those without a cell.</summary>
    public IEnumerable<GridPoint> CellsOfLine(int x, int y, ERocketType line) => line == ERocketType.horizontal
        ? Enumerable.Range(mBorder.minX, mBorder.maxX - mBorder.minX + 1).Select(column => new GridPoint(column, y))
        : Enumerable.Range(mBorder.minY, mBorder.maxY - mBorder.minY + 1).Select(row => new GridPoint(x, row));

    /// <summary>Returns all positions of a square, column by column from the left, including those without a cell.</summary>
    public static IEnumerable<GridPoint> CellsAround(int x, int y, int reach) =>
        from column in Enumerable.Range(x - reach, 2 * reach + 1)
        from row in Enumerable.Range(y - reach, 2 * reach + 1)
        select new GridPoint(column, row);

    /// <summary>
    /// Hits all cells whose distance from the centre is at least <paramref name="inner"/> and less than <paramref name="outer"/>.
    /// </summary>
    public void HitCellsInRing(int centreX, int centreY, float inner, float outer)
    {
        foreach (var cell in cells)
        {
            float x = centreX - cell.x, y = centreY - cell.y;
            var distance = MathF.Sqrt(x * x + y * y);
            if (distance >= inner && distance < outer) HitCell(cell.x, cell.y);
        }
    }
}
