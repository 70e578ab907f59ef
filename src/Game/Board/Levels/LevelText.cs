using System.Globalization;
using System.Text.RegularExpressions;
namespace Cubegrove.Game.Board;

/// <summary>
/// Reads levels that designers write as text: lines with settings, and then the rows of the board. <see cref="PieceText"/> explains the
/// codes of the cells.
/// <code>
/// # Boxes break when a group beside them is removed.
/// moves: 20                               "none" for a timed level
/// goals: cube red 15, box 6
/// drops: r 100, y 100, b 100, bo 5        weights of new pieces; by default yellow, red, blue and green cubes
/// score: 2500                             score for three stars
/// warmup: 3                               moves in which only the first three drops are used
///
/// r  r  b    b  y
/// g  r  bx2  b  y
/// </code>
/// More lines, if a level needs them:
/// <code>
/// curtains: 3x2 at 1 0, cube red 5        over 3 × 2 cells, one column from the left of the board; they open after five red cubes
/// at: 40 70                               column and row of the lower-left cell on the grid; usually 46 78
/// like: zvq_level_0020                    copies another level; the lines after it replace its settings. If they add moves, the
///                                         countdowns of time bombs grow by the same number
/// above:                                  the rows after this line wait above the board, and drop in later
/// below:                                  the rows after this line wait below the board, and scroll in later
/// board:                                  the rows after this line are the board again
/// </code>
/// </summary>
public sealed partial class LevelText
{
    readonly string name;
    readonly LevelData level = new() { score1 = 100, score2 = 100, score3 = 100 };
    readonly List<Row> above = [], board = [], below = [];
    readonly Dictionary<int, int> lineOfY = [];
    bool isCopy;
    /// <summary>Number of moves that a copy has more than the other level.</summary>
    byte addedMoves;
    GridPoint corner = DefaultCorner;
    bool timed;

    readonly record struct Row(int Line, string[] Cells);

    LevelText(string name) => this.name = name;

    /// <summary>Reads a level file and checks that it is ready for players.</summary>
    /// <exception cref="FormatException">The level has an error. The message begins with file and line, as in a compiler.</exception>
    public static LevelData Read(string path)
    {
        var text = new LevelText(path);
        var level = text.Read(File.ReadAllLines(path));
        text.WithLine(null, () => LevelCheck.EnsureFinished(level));
        return level;
    }

    /// <summary>Reads a level from a string. The level must be playable, but may be unfinished.</summary>
    /// <inheritdoc cref="Read(string)"/>
    public static LevelData Parse(string text, string name = "level") => new LevelText(name).Read(text.Split('\n'));

    LevelData Read(string[] lines)
    {
        level.dropText = ConvertDrops("y 100, r 100, b 100, g 100");
        var curtains = new List<(int Line, string Words)>();
        ReadLines(lines, curtains);

        Place(above, corner.y + board.Count);
        Place(board, corner.y);
        Place(below, corner.y - below.Count);
        level.cells.Sort((a, b) => (a.x, a.y).CompareTo((b.x, b.y)));
        foreach (var (line, words) in curtains) WithLine(line, () => AddCurtains(words));
        WithLine(null, () => LevelCheck.EnsurePlayable(level, timed));
        return level;
    }

    /// <param name="copiedBy">The line that copies these lines from another level; error messages name it instead of theirs.</param>
    void ReadLines(string[] lines, List<(int Line, string Words)> curtains, int? copiedBy = null)
    {
        var rows = board;
        for (var i = 0; i < lines.Length; i++)
        {
            var (number, line) = (copiedBy ?? i + 1, lines[i].Trim());
            if (line == "" || line[0] == '#') continue;
            var heading = Heading().Match(line);
            var value = heading.Groups["value"].Value.Trim();
            switch (heading.Groups["name"].Value)
            {
                case "": rows.Add(new(number, Words(line))); break;
                case "above": rows = above; break;
                case "board": rows = board; break;
                case "below": rows = below; break;
                case "curtains": curtains.Add((number, value)); break;          // added later, when the size of the board is known
                case "like": WithLine(number, () => ReadLines(LinesOfOtherLevel(value), curtains, number)); break;
                case var key: WithLine(number, () => Set(key, value)); break;
            }
        }
    }

    string[] LinesOfOtherLevel(string other)
    {
        if (isCopy) throw new LevelException("A level can't copy one that is itself a copy");
        isCopy = true;
        var file = Path.Join(Path.GetDirectoryName(name), $"{other}.txt");
        return File.Exists(file) ? File.ReadAllLines(file) : throw new LevelException($"There is no level \"{other}\" in this folder");
    }

    [GeneratedRegex("^(?<name>[a-z]+):(?<value>.*)")]
    private static partial Regex Heading();

    /// <summary>
    /// Runs <paramref name="read"/> and adds file and line to its error message. For an error in a cell, this is the line of the cell.
    /// </summary>
    /// <param name="line">Null for errors that are not in a single line, such as a level without goals.</param>
    void WithLine(int? line, Action read)
    {
        try { read(); }
        catch (LevelException error)
        {
            if (error.Cell is { } cell && lineOfY.TryGetValue(cell.y, out var row)) line = row;
            throw new FormatException($"{name}{(line == null ? "" : $"({line})")}: error LEVEL: {error.Message}", error);
        }
    }

    void Set(string key, string value)
    {
        switch (key)
        {
            case "moves":
                var copied = level.moves;
                (timed, level.moves) = value == "none" ? (true, 0) : (false, Number(value));
                if (copied > 0) addedMoves = (byte)Math.Clamp(level.moves - copied, 0, 99);
                break;
            case "goals": level.goalsText = ConvertGoals(value); break;
            case "drops": level.dropText = ConvertDrops(value); break;
            case "score": level.score1 = level.score2 = level.score3 = Number(value); break;
            case "warmup": level.warmUpMoves = Number(value); break;
            case "at": corner = Point(Words(value)); break;
            case "label": level.label = value; break;
            default: throw new LevelException($"There is no setting \"{key}:\"");
        }
    }

    void Place(List<Row> rows, int bottom)
    {
        foreach (var (i, row) in rows.Index())
        {
            var y = bottom + rows.Count - 1 - i;
            lineOfY[y] = row.Line;
            WithLine(row.Line, () =>
            {
                var width = board.Count > 0 ? board[0].Cells.Length : 0;
                if (row.Cells.Length != width)
                    throw new LevelException($"The row has {row.Cells.Length} cells, but the first row of the board has {width}");
                for (var x = 0; x < width; x++)
                {
                    var cell = new LevelCellData(corner.x + x, y) { visible = (byte)(rows == board ? 1 : 0) };
                    if (!PieceText.Read(row.Cells[x], cell)) continue;
                    if (cell.itemType == EItemType.timeBomb) cell.counter += addedMoves;
                    level.cells.Add(cell);
                }
            });
        }
    }

    void AddCurtains(string words)
    {
        var (place, goals) = words.Split(',', 2) is [var first, var rest]
            ? (Words(first), rest)
            : throw new LevelException("Curtains need a goal");
        if (place is not [var size, "at", var x, var y] || size.Split('x') is not [var width, var height])
            throw new LevelException("Curtains need size and place: \"3x2 at 1 0\"");
        var curtains = new SubGoalGroupRecord
        {
            x = corner.x + Number(x),
            y = corner.y + Number(y),
            width = Number(width),
            height = Number(height),
        };
        curtains.goals.AddRange(LevelLines.ParseGoals(ConvertGoals(goals)));
        level.curtains.Add(curtains);
    }

    /// <summary>Converts goals such as "cube red 15, box 6" to the format of level files.</summary>
    static string ConvertGoals(string value) => string.Concat(value.Split(',').Select(part =>
    {
        var words = Words(part);
        if (words.Length is < 2 or > 3)
            throw new LevelException($"A goal is a kind, a colour if it has one, and a number; not \"{part.Trim()}\"");
        var type = PieceNames.Find<EItemType>(words[0]) ?? throw new LevelException($"No kind of piece is called \"{words[0]}\"");
        var colour = words.Length == 2 ? EColorType.none
            : PieceNames.Find<EColorType>(words[1]) ?? throw new LevelException($"No colour is called \"{words[1]}\"");
        return LevelLines.GoalLine(type, colour, Number(words[^1]));
    }));

    /// <summary>Converts drops such as "r 100, bo 5", with the codes of <see cref="PieceText"/>, to the format of level files.</summary>
    static string ConvertDrops(string value) => string.Concat(value.Split(',').Select(part =>
    {
        var piece = new LevelCellData();
        if (Words(part) is not [var code, var weight] || !PieceText.Read(code, piece) || piece.itemType == EItemType.none)
            throw new LevelException($"A drop is a piece and its weight; not \"{part.Trim()}\"");
        if (piece.color == EColorType.autoMax && piece.itemType != EItemType.magicPotion)
            throw new LevelException($"\"{code}\" needs a colour to drop");
        return LevelLines.DropLine(piece.itemType, piece.color, piece.layers, Number(weight));
    }));

    static GridPoint Point(string[] words) =>
        words is [var x, var y] ? new(Number(x), Number(y)) : throw new LevelException("A place is a column and a row");

    static int Number(string word) =>
        int.TryParse(word, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new LevelException($"\"{word}\" is no number");

    static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
