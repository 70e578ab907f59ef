using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Scene that shows all kinds of pieces and layers in all their states, side by side. The board can't be played.</summary>
sealed class PieceSamples : Samples
{
    const int Columns = 16;

    const string Header =
        "moves: 1\ngoals: cube red 1\nat: 10 10\ncurtains: 2x2 at 0 0, cube red 3\ncurtains: 3x1 at 2 0, box 3, jelly 2\nboard:\n";

    static readonly string[] Layers = ["(r)", "[[r]]", "[r]", "==r==", "=r=", "\"r\"", "%r%", "%b%", "r@in1", "b@out1"];

    public PieceSamples() => Scene("Pieces", static _ =>
    {
        var board = new GamePlay();
        RunningGame.Current.Screen.Add(new Backdrop("scene/meadow"), board);
        GamePlay.mLevelInfo = new();
        board.BuildLevel(LevelText.Parse(Header + Picture()));
        GamePlay.mGameStatus.runState = GameRunState.none;
        foreach (var piece in board.pieces)
        {
            StrikeColours(piece);
            piece.hasCake = piece.hasBread = piece.layers == 2;
            board.ElementOf(piece)?.Refresh();
        }
        board.After(.1f, () => ShowAll(board));              // the size of the stage isn't known before
    });

    /// <summary>Empties one colour slot for each hit that the piece has already taken.</summary>
    static void StrikeColours(BoardPieceInfo piece)
    {
        if (piece.ColoursLeft == null) return;
        for (var hits = PieceKinds.Of(piece.type).Layers; hits > piece.layers && piece.PickColorSlot() is >= 0 and var slot; hits--)
            piece.StrikeColor(slot);
    }

    /// <summary>Sets the camera so that it shows the whole board.</summary>
    static void ShowAll(GamePlay board)
    {
        var (stage, border) = (RunningGame.Current.Screen.Stage, board.mBorder);
        board.Camera.Viewport = new(0, 0, 1, 1);
        var rows = MathF.Max((Columns + .5f) * stage.Height / stage.Width, border.maxY - border.minY + 1.5f);
        board.Camera.Size = GamePlay.Scale_X / 2 * rows;
        board.Camera.Position = new Vector2(border.minX + border.maxX + 1, border.minY + border.maxY + 1) * GamePlay.Scale_X / 2;
    }

    /// <summary>
    /// Returns the rows of the board for <see cref="LevelText"/>. Each piece is in the first free place that is large enough.
    /// </summary>
    static string Picture()
    {
        var rows = new List<string?[]>();
        foreach (var layer in Layers) Place(layer, 1, 1, 0, 0);
        Place("be#2", 2, 2, 0, 1);
        foreach (var kind in Enum.GetValues<EItemType>().Select(PieceKinds.Of).Where(static kind => kind.IsPiece))
            foreach (var state in StatesOf(kind))
            {
                GridPoint[] cells = [.. PieceShape.Cells(kind.Type, 0, 0, kind.Size, 2, state.Direction)];
                var (left, right) = (cells.Min(static cell => cell.x), cells.Max(static cell => cell.x));
                var (bottom, top) = (cells.Min(static cell => cell.y), cells.Max(static cell => cell.y));
                Place(kind.Code + state.Details, right - left + 1, top - bottom + 1, -left, top);
            }
        for (var row = 0; row < 2; row++) rows.Add(new string?[Columns]);        // for the curtains
        return string.Join('\n', rows.Select(static row => string.Join(' ', row.Select(static cell => cell ?? "_"))));

        void Place(string text, int width, int height, int x, int y)
        {
            for (var place = 0; ; place++)
            {
                var (row, column) = Math.DivRem(place, Columns);
                while (rows.Count < row + height) rows.Add(new string?[Columns]);
                if (column + width > Columns || !IsFree(row, column, width, height)) continue;
                for (var i = 0; i < height; i++) Array.Fill(rows[row + i], "_", column, width);
                rows[row + y][column + x] = text;
                return;
            }
        }

        bool IsFree(int row, int column, int width, int height) => rows.Skip(row).Take(height)
            .All(cells => Array.TrueForAll(cells[column..(column + width)], static cell => cell == null));
    }

    /// <summary>Returns the states in which to show a kind of piece, as text to add to its code.</summary>
    static IEnumerable<(string Details, EDir Direction)> StatesOf(PieceKind kind)
    {
        const string colours = "yrbgpo", directions = "^>v<";
        switch (kind.Type)
        {
            case EItemType.rocket: return [("-", default), ("|", default)];
            case EItemType.mouse or EItemType.penguin: return [("+", default), ("x", default)];
            case EItemType.compass: return directions.Select(static way => ($"{way}", EDir.none));
            case EItemType.big_rocket:
                return directions.Select(static (way, place) => ($"{way}{colours[place]}{place * 3}", EDir.up + place));
            case EItemType.cube or EItemType.colorBall or EItemType.timeBomb or EItemType.magicPotion: return EveryColour();
            case EItemType.balloon or EItemType.paintedEggshell: return EveryColour().Prepend(("", default));
            case EItemType.box: return [.. HitsLeft(), ("r3", default), ("b2", default), ("g1", default)];
            case EItemType.colorChange_3_3: return [("r8", default), ("b3", default)];
            case EItemType.nuclear_device: return [("8", default), ("3", default)];
            case EItemType.bowling: return [("", default), ("r6", default), ("b2", default)];
            case EItemType.smallPig or EItemType.oven or EItemType.breadMachine: return [("2", default), ("1", default)];
            case EItemType.can_group or EItemType.gold_box: return [("", default), ("5", default), ("2", default)];
            default: return PieceShape.IsIceBreaker(kind.Type) ? [("2", default)] : HitsLeft();
        }

        IEnumerable<(string, EDir)> EveryColour() => colours.Select(static colour => ($"{colour}", EDir.none));

        IEnumerable<(string, EDir)> HitsLeft() => Enumerable.Range(1, kind.Type == EItemType.box ? 3 : kind.Layers)
            .Reverse()
            .Select(static hits => ($"{hits}", EDir.none));
    }
}
