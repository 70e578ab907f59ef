using System.Globalization;
namespace Cubegrove.Game.Board;

/// <summary>
/// Reads and writes a single cell as text: its layers, its piece and its teleport.
/// <code>
/// .  no cell            r y b g p o  a cube      *  a cube of any colour      _  a cell without a piece
/// bx a box; PieceKinds lists the codes of all kinds. After the code, in any order:
///    3 its hits   r its colour   ^ > v &lt; its direction   - | how a rocket lies   + x open or closed   /9 its countdown   #2 its size
/// (r) in a bubble   [r] in a cage   =r= in chains   "r" in grass   %r% under a chain net; [[r]] in two cages
/// r@in1 r@out1  entry and exit of a teleport
/// </code>
/// </summary>
static class PieceText
{
    const byte UsualCountdown = 10;
    const string Colours = "-yrbgpo*", Directions = "-^>v<", Lying = "-|", States = "-+x";

    /// <summary>Fills the cell from the text. Returns false if the text stands for a place without a cell.</summary>
    public static bool Read(string text, LevelCellData cell)
    {
        if (text == ".") return false;
        if (text.IndexOf('@') is > 0 and var mark)
        {
            var name = text[(mark + 1)..];
            cell.teleportMark = PieceNames.Find<TeleportMark>(name.Replace("in", "in_").Replace("out", "out_"))
                ?? throw new LevelException($"\"{name}\" is no teleport: they are in1, out1 to in15, out15");
            text = text[..mark];
        }
        ReadPiece(TakeLayers(text, cell), cell);
        return true;
    }

    /// <summary>Returns a new cell with the content of the text.</summary>
    public static LevelCellData Parse(string text)
    {
        var cell = new LevelCellData();
        Read(text, cell);
        return cell;
    }

    static string TakeLayers(string text, LevelCellData cell)
    {
        for (; text.Length > 2; text = text[1..^1])
            switch (text[0], text[^1])
            {
                case ('(', ')'): cell.bubble = 1; break;
                case ('[', ']'): cell.cage++; break;
                case ('=', '='): cell.chains++; break;
                case ('"', '"'): cell.grass++; break;
                case ('%', '%'): cell.chainNet++; break;
                default: return text;
            }
        return text;
    }

    static void ReadPiece(string text, LevelCellData cell)
    {
        if (text == "_") return;
        if (text.Length == 1 && Colours.IndexOf(text[0]) is > 0 and var colour)
        {
            (cell.itemType, cell.color) = (EItemType.cube, (EColorType)colour);
            return;
        }
        var kind = PieceKinds.OfCode(text) ?? throw new LevelException($"No piece is called \"{text}\"");
        (cell.itemType, cell.size, cell.layers) = (kind.Type, kind.Size, kind.Layers);
        if (kind.Type is EItemType.colorBall or EItemType.timeBomb or EItemType.magicPotion or EItemType.colorChange_3_3)
            cell.color = EColorType.autoMax;
        if (kind.Type == EItemType.rocket) cell.rocketType = ERocketType.randomDir;
        if (kind.Type == EItemType.timeBomb) cell.counter = UsualCountdown;
        ReadDetails(text, cell);
    }

    static void ReadDetails(string text, LevelCellData cell)
    {
        for (var i = 2; i < text.Length;)
        {
            var letter = text[i++];
            if (char.IsAsciiDigit(letter)) (cell.layers, i) = Number(text, i - 1);
            else if (letter == '/') (cell.counter, i) = Number(text, i);
            else if (letter == '#') (cell.size, i) = Number(text, i);
            else if (cell.itemType == EItemType.rocket && Lying.Contains(letter)) cell.rocketType = (ERocketType)Lying.IndexOf(letter);
            else if (Colours.IndexOf(letter) is > 0 and var colour) cell.color = (EColorType)colour;
            else if (Directions.IndexOf(letter) is > 0 and var direction) cell.direction = (EDir)direction;
            else if (States.IndexOf(letter) is > 0 and var state) cell.openState = (EOpenStatus)state;
            else throw new LevelException($"\"{letter}\" says nothing about a piece, in \"{text}\"");
        }
    }

    static (byte Value, int End) Number(string text, int from)
    {
        var end = from;
        while (end < text.Length && char.IsAsciiDigit(text[end])) end++;
        return byte.TryParse(text.AsSpan(from, end - from), CultureInfo.InvariantCulture, out var value)
            ? (value, end)
            : throw new LevelException($"A number up to 255 is missing in \"{text}\"");
    }

    // ---- writing

    /// <summary>Returns the shortest text that describes the cell.</summary>
    public static string Write(LevelCellData cell)
    {
        var text = WritePiece(cell);
        (string, int)[] covers = [("()", cell.bubble), ("[]", cell.cage), ("==", cell.chains), ("\"\"", cell.grass), ("%%", cell.chainNet)];
        foreach (var (signs, layers) in covers)
            text = new string(signs[0], layers) + text + new string(signs[1], layers);
        return cell.teleportMark == TeleportMark.none ? text : $"{text}@{cell.teleportMark.ToString().Replace("_", "")}";
    }

    public static string Write(DropEntry drop)
    {
        var piece = Usual(drop.itemType);
        (piece.color, piece.layers) = (drop.color, drop.layers);
        return WritePiece(piece);
    }

    static string WritePiece(LevelCellData cell)
    {
        if (cell.itemType == EItemType.none) return "_";
        if (cell.itemType == EItemType.cube) return Colours[(int)cell.color].ToString();
        var (text, usual) = (PieceKinds.Of(cell.itemType).Code, Usual(cell.itemType));
        if (cell.layers != usual.layers) text += cell.layers;
        if (cell.color != usual.color) text += Colours[(int)cell.color];
        if (cell.rocketType != usual.rocketType) text += Lying[(int)cell.rocketType];
        if (cell.direction != usual.direction) text += Directions[(int)cell.direction];
        if (cell.openState != usual.openState) text += States[(int)cell.openState];
        if (cell.size != usual.size) text += $"#{cell.size}";
        if (cell.counter != usual.counter) text += $"/{cell.counter}";
        return text;
    }

    /// <summary>Returns a cell with a piece of this kind that has only default values.</summary>
    static LevelCellData Usual(EItemType type) => type == EItemType.cube ? new() { itemType = type } : Parse(PieceKinds.Of(type).Code);
}
