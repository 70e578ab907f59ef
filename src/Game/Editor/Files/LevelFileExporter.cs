using System.Text;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Converts the designers' level files for other games of the company. There is an exporter for each of these games.
/// </summary>
/// <param name="Name">Kind of the files in messages to the designer.</param>
/// <param name="Pattern">Part of the names of the files to convert.</param>
/// <param name="Folder">Output folder.</param>
/// <param name="From">Part of the file names that is replaced by <paramref name="To"/>.</param>
public sealed record LevelFileExporter(string Name, string Pattern, string Folder, string From, string To, Func<byte[], byte[]> Convert)
{
    /// <summary>Value that the other games add to every byte of their files.</summary>
    const byte OtherGamesShift = 0x4b;

    public static readonly LevelFileExporter
        GuideFileExporter = new("引导文件", "zvqguide_", "to_morvane", "zvqguide", "morvaneguide",
            static file => Shifted(LevelFile.Decode(file))),
        LevelFileExporterA = new("关卡文件", "zvq_level_", "to_morvane", "zvq", "morvane",
            static file => Shifted(RawLevel.ReadOurs(LevelFile.Decode(file)).WriteLike("morvane", withCurtains: true))),
        LevelFileExporterB = new("关卡文件", "zoba_level_", "to_tasvik", "zoba", "tasvik",
            static file => RawLevel.ReadOlder(file).WithLargeBears().WriteLike("tasvik", withCurtains: false)),
        LevelFileExporterC = new("关卡文件", "zoba_level_", "to_veko", "zoba", "veko",
            static file => RawLevel.ReadOlder(file).WriteInColumns(goalsFirst: true)),
        LevelFileExporterD = new("关卡文件", "zoba_level_", "to_orlu", "zoba_", "",
            static file => RawLevel.ReadOlder(file).WriteInColumns(goalsFirst: false));

    static byte[] Shifted(byte[] plain) => Array.ConvertAll(plain, static one => (byte)(one + OtherGamesShift));

    /// <summary>Converts all files. Only works in the designers' version. Files that can't be converted or written are skipped.</summary>
    public void Run()
    {
        if (!LevelFilePaths.IsEditorMode) return;
        var names = LevelFilePaths.ListNames(Pattern);
        Log.InEditor($"{Name}转换，{Name}数量：{names.Length}");
        var folder = new DataFolder(Path.Join(LevelFilePaths.GetProjectDir(), Folder));
        var (count, failed) = (0, 0);
        foreach (var name in names)
        {
            var file = Path.Join(LevelFilePaths.GetLevelFileDir(), $"{name}.bytes");
            if (!File.Exists(file)) continue;                // the file is in a subfolder
            try
            {
                folder.Replace($"{name.Replace(From, To)}.bytes", Convert(File.ReadAllBytes(file)), flushToDisk: false);
                count++;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
            {
                Log.Error($"{name}: {error.Message}");
                failed++;
            }
        }
        SimpleInfoTipWindow.ShowText($"新的{Name}生成完毕，数量：{count}{(failed == 0 ? "" : $"，失败：{failed}")}");
    }
}

/// <summary>The fields of a level file. The data of each cell is copied without being interpreted.</summary>
sealed class RawLevel
{
    const int Numbers = 6, CellSize = 44, ReservedSize = 12;
    /// <summary>Positions of fields in the data of a cell. Older versions of the format had no fields from ChainsAt on.</summary>
    const int TypeAt = 11, SizeAt = 17, ChainsAt = 23, GrassAt = 24, ChainNetAt = 28;
    const int MostGoals = 4;

    readonly List<byte[]> cells = [];
    string goals = "", drops = "";
    readonly int[] numbers = new int[Numbers];
    byte[] curtains = [];

    /// <exception cref="EndOfStreamException">The file is truncated.</exception>
    public static RawLevel ReadOurs(byte[] plain)
    {
        var file = new BinaryReader(new MemoryStream(plain));
        ReadText(file);                                      // skips the label
        var level = new RawLevel();
        level.ReadBody(file);
        level.curtains = file.ReadBytes(plain.Length);
        return level;
    }

    /// <inheritdoc cref="ReadOurs"/>
    public static RawLevel ReadOlder(byte[] plain)
    {
        var level = new RawLevel();
        level.ReadBody(new(new MemoryStream(plain)));
        foreach (var cell in level.cells)
            if (TypeOf(cell) == EItemType.smallChicken) BitConverter.TryWriteBytes(cell.AsSpan(TypeAt), (int)EItemType.cakeBox);
        return level;
    }

    void ReadBody(BinaryReader file)
    {
        for (var remaining = file.ReadInt32(); remaining > 0; remaining--)
        {
            var cell = file.ReadBytes(CellSize);
            if (cell.Length < CellSize) throw new EndOfStreamException("The file is truncated");
            cells.Add(cell);
        }
        (goals, drops) = (ReadText(file), ReadText(file));
        for (var i = 0; i < Numbers; i++) numbers[i] = file.ReadInt32();
    }

    static string ReadText(BinaryReader file) => Encoding.UTF8.GetString(file.ReadBytes(file.ReadUInt16()));
    static EItemType TypeOf(byte[] cell) => (EItemType)BitConverter.ToInt32(cell, TypeAt);

    /// <summary>
    /// Counts large bears as a separate goal, since one of the other games has a separate type of piece for them, "big dog".
    /// </summary>
    public RawLevel WithLargeBears()
    {
        var list = LevelLines.ParseGoals(goals);
        var large = cells.Count(static cell => TypeOf(cell) == EItemType.bear && cell[SizeAt] == 2);
        if (large > 0)
        {
            foreach (var goal in list)
                if (goal.itemType == EItemType.bear) goal.required = Math.Max(0, goal.required - large);
            list.Add(new() { itemType = EItemType.bigDog, required = large });
        }
        var empty = list.Find(static goal => goal.itemType == EItemType.none || goal.required <= 0);
        if (list.Count > MostGoals && empty != null) list.Remove(empty);
        goals = string.Concat(list.Select(static goal => LevelLines.GoalLine(goal.itemType, goal.color, goal.required)));
        return this;
    }

    /// <summary>Writes the fields in the order of this game's own files.</summary>
    public byte[] WriteLike(string label, bool withCurtains)
    {
        var file = new BinaryWriter(new MemoryStream());
        Write(file, label);
        file.Write(cells.Count);
        foreach (var cell in cells)
        {
            file.Write(cell.AsSpan(..^ReservedSize));
            file.Write(new byte[ReservedSize]);
        }
        Write(file, goals);
        Write(file, drops);
        Write(file, numbers);
        if (withCurtains) file.Write(curtains);
        return ((MemoryStream)file.BaseStream).ToArray();
    }

    /// <summary>Writes the cells in the older format. The fields that it lacks follow at the end, in separate lists.</summary>
    public byte[] WriteInColumns(bool goalsFirst)
    {
        var file = new BinaryWriter(new MemoryStream());
        if (goalsFirst) Write(file, goals);
        WriteColumn(0, ChainsAt);
        if (!goalsFirst) Write(file, goals);
        Write(file, drops);
        Write(file, numbers);
        WriteColumn(ChainsAt, GrassAt);
        WriteColumn(GrassAt, ChainNetAt);
        WriteColumn(ChainNetAt, CellSize - ReservedSize);
        return ((MemoryStream)file.BaseStream).ToArray();

        void WriteColumn(int from, int to)
        {
            file.Write(cells.Count);
            foreach (var cell in cells) file.Write(cell.AsSpan(from..to));
        }
    }

    static void Write(BinaryWriter file, string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        file.Write((ushort)bytes.Length);
        file.Write(bytes);
    }

    static void Write(BinaryWriter file, int[] numbers)
    {
        foreach (var number in numbers) file.Write(number);
    }
}
