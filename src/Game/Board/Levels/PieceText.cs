using System.Globalization;
namespace Cubegrove.Game.Board;

/// <summary>
/// Reads and writes a single cell as text: its layers, its piece and its teleport.
/// <code>
/// .  no cell            r y b g p o  a cube      *  a cube of any colour      _  a cell without a piece
/// bx a box; PieceKinds lists the codes of all kinds. After the code, in any order:
///    3 hits left   r colour   ^ > v &lt; direction   - | direction of a rocket   + x open or closed   /9 countdown   #2 size
/// (r) in a bubble   [r] in a cage   =r= in chains   "r" in grass   %r% under a chain net   [[r]] in two cages
/// r@in1 r@out1  entry and exit of a teleport
/// </code>
/// </summary>
static class PieceText
{
    const byte DefaultCountdown = 10;
    const string Colours = "-yrbgpo*", Directions = "-^>v<", RocketDirections = "-|", States = "-+x";

    /// <summary>Sets the properties of the cell from the text. Returns false if the text means that there is no cell.</summary>
    public static bool Read(string text, LevelCellData cell)
    {
        if (text == ".") return false;
        if (text.IndexOf('@') is > 0 and var mark)
        {
            var name = text[(mark + 1)..];
            cell.teleportMark = PieceNames.Find<TeleportMark>(name.Replace("in", "in_").Replace("out", "out_"))
                ?? throw new LevelException($"\"{name}\" is no teleport: use in1 to in15 or out1 to out15");
            text = text[..mark];
        }
        ReadPiece(ReadLayers(text, cell), cell);
        return true;
    }

    /// <summary>Returns a new cell with the content of the text.</summary>
    public static LevelCellData Parse(string text)
    {
        var cell = new LevelCellData();
        Read(text, cell);
        return cell;
    }

    static string ReadLayers(string text, LevelCellData cell)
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
        if (kind.Type == EItemType.timeBomb) cell.counter = DefaultCountdown;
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
            else if (cell.itemType == EItemType.rocket && RocketDirections.IndexOf(letter) is >= 0 and var type)
                cell.rocketType = (ERocketType)type;
            else if (Colours.IndexOf(letter) is > 0 and var colour) cell.color = (EColorType)colour;
            else if (Directions.IndexOf(letter) is > 0 and var direction) cell.direction = (EDir)direction;
            else if (States.IndexOf(letter) is > 0 and var state) cell.openState = (EOpenStatus)state;
            else throw new LevelException($"Unknown property \"{letter}\" in \"{text}\"");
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
        var piece = Default(drop.itemType);
        (piece.color, piece.layers) = (drop.color, drop.layers);
        return WritePiece(piece);
    }

    static string WritePiece(LevelCellData cell)
    {
        if (cell.itemType == EItemType.none) return "_";
        if (cell.itemType == EItemType.cube) return Colours[(int)cell.color].ToString();
        var (text, defaults) = (PieceKinds.Of(cell.itemType).Code, Default(cell.itemType));
        if (cell.layers != defaults.layers) text += cell.layers;
        if (cell.color != defaults.color) text += Colours[(int)cell.color];
        if (cell.rocketType != defaults.rocketType) text += RocketDirections[(int)cell.rocketType];
        if (cell.direction != defaults.direction) text += Directions[(int)cell.direction];
        if (cell.openState != defaults.openState) text += States[(int)cell.openState];
        if (cell.size != defaults.size) text += $"#{cell.size}";
        if (cell.counter != defaults.counter) text += $"/{cell.counter}";
        return text;
    }

    /// <summary>Returns a cell with a piece of this kind whose properties all have their default values.</summary>
    static LevelCellData Default(EItemType type) => type == EItemType.cube ? new() { itemType = type } : Parse(PieceKinds.Of(type).Code);
}
