using System.Text;
namespace Cubegrove.Game.Board;

/// <summary>Collects statistics and errors of all level files, for level designers.</summary>
public sealed class LevelReports
{
    const string Prefix = "zvq_level_";
    const int MaxMoves = 99, MaxGoals = 4;
    /// <summary>
    /// Largest allowed difference between the numbers of the first and the last column, and of the first and the last row.
    /// </summary>
    const int MaxExtent = 8;
    /// <summary>Levels with this many visible cubes or fewer are reported.</summary>
    const int FewCubes = 6;
    /// <summary>Number of goals in each group of the report about goals, and the smallest number of groups.</summary>
    const int GoalsInGroup = 5, MinGroups = 15;

    readonly OrderedDictionary<string, string> levelsOfGoal = [], levelsOfItem = [];
    readonly OrderedDictionary<int, string> levelsOfMoves = [], filesOfGoalCount = [];
    readonly StringBuilder tooManyMoves = new(), movesOfLevels = new(), wrongGoals = new(), fewCubes = new();
    readonly List<string> withTeleports = [], scrolling = [];
    readonly ScoreExtremeRecord lowest = new() { value = int.MaxValue }, highest = new() { value = int.MinValue };

    /// <summary>Forbidden kinds of piece that were found in levels.</summary>
    public HashSet<EItemType> ForbiddenItems { get; } = [];

    public void Add(string file, LevelData level)
    {
        var number = file.Replace(Prefix, "");
        foreach (var cell in level.cells)
            if (cell.itemType is EItemType.bowling or EItemType.birdHouse or EItemType.mouse)
            {
                Log.Error($"本工程不能出现 {cell.itemType}  {file}");
                ForbiddenItems.Add(cell.itemType);
            }

        var border = new BoardBorder();
        foreach (var cell in level.cells)
            if (cell.IsVisible) border.Include(cell.x, cell.y);
        var (width, height) = (border.maxX - border.minX, border.maxY - border.minY);
        if (width > MaxExtent || height > MaxExtent) Log.Error($"棋盘宽高超标，文件：{file}，宽：{width}，高{height}");

        foreach (var curtains in level.curtains) CheckGoals(file, level.cells, curtains.goals);
        if (level.score3 < lowest.value) (lowest.value, lowest.fileName) = (level.score3, file);
        if (level.score3 > highest.value) (highest.value, highest.fileName) = (level.score3, file);

        var goals = LevelLines.ParseGoals(level.goalsText);
        goals.RemoveAll(goal => goal.itemType == EItemType.grass && goal.required < 1);
        Note(filesOfGoalCount, goals.Count, file + " ");
        CheckGoals(file, level.cells, goals);
        foreach (var goal in goals) Note(levelsOfGoal, $"{goal.itemType} {goal.color}:\r\n", number + ",");
        foreach (var item in level.cells.Select(NameOf).Distinct()) Note(levelsOfItem, item + ":\r\n", number + ",");

        if (level.moves > MaxMoves) tooManyMoves.Append($"{file}:{level.moves},");
        movesOfLevels.Append($"{number}\t{level.moves}\r\n");
        Note(levelsOfMoves, level.moves, number + ",");

        var cubes = level.cells.Count(cell => cell.IsVisible && cell.itemType == EItemType.cube);
        if (cubes <= FewCubes) fewCubes.Append($"{file}:{cubes}\r\n");
        if (level.cells.Exists(cell => cell.teleportMark != TeleportMark.none)) withTeleports.Add(number);
        if (level.cells.Exists(cell => cell.visible == 0 && cell.y < border.minY)) scrolling.Add(number);
    }

    static string NameOf(LevelCellData cell) => cell.itemType == EItemType.nanGua ? $"{cell.itemType} {cell.layers}" : $"{cell.itemType}";

    static void Note<T>(OrderedDictionary<T, string> index, T key, string entry) where T : notnull =>
        index[key] = index.TryGetValue(key, out var entries) ? entries + entry : entry;

    void CheckGoals(string file, List<LevelCellData> cells, List<LevelTarget> goals)
    {
        foreach (var goal in goals)
        {
            var supply = GoalSupply.Count(cells, goal);
            if (supply == goal.required) continue;
            var fault = $"游戏目标数量不等：{file} {goal.itemType}  实际数量：{supply}  目标数量：{goal.required}";
            Log.Error(fault);
            wrongGoals.Append(fault).Append("\r\n\r\n");
        }
        foreach (var goal in goals)
            if (GoalSupply.NeedsAnyColour(goal.itemType) && goal.color != EColorType.autoMax)
                Log.Error($"{file} 游戏目标错误，目标需要为彩色  {goal.itemType}");
    }

    /// <summary>Returns the name and text of each report.</summary>
    public IEnumerable<(string Name, string Text)> Finish()
    {
        var tooManyGoals = string.Concat(
            from entry in filesOfGoalCount where entry.Key > MaxGoals select $"游戏目标数量：{entry.Key} / {entry.Value}\r\n");
        if (tooManyGoals != "") Log.Error($"游戏目标数量错误：{tooManyGoals}");
        yield return ("游戏目标数量太多", tooManyGoals);
        yield return ("方块数量较少", $"{fewCubes}");
        yield return ("游戏目标统计", string.Concat(GoalGroups()));
        yield return ("物品分布", string.Concat(levelsOfItem.Select(entry => $"{entry.Key}{entry.Value}\r\n\r\n")));
        if (tooManyMoves.Length > 0) Log.Error($"{tooManyMoves}");
        yield return ("步数太多", $"{tooManyMoves}");
        yield return ("步数信息2", $"{movesOfLevels}");
        var teleports = "传送：" + string.Concat(withTeleports.Select(number => number + ","));
        Log.Info(teleports);
        yield return ("传送", teleports);
        Log.Info("滚动：" + string.Concat(scrolling.Select(number => number + ",")));
        yield return ("关卡分数", $"分数最小 {lowest.fileName} {lowest.value}  分数最大 {highest.fileName} {highest.value}");
        yield return ("步数信息", string.Concat(levelsOfMoves.Select(entry => $"{entry.Key}    {entry.Value}\r\n\r\n")));
        yield return ("游戏目标检查", $"{wrongGoals}");
    }

    IEnumerable<string> GoalGroups()
    {
        var filled = levelsOfGoal.Chunk(GoalsInGroup).ToArray();
        for (var i = 0; i < Math.Max(MinGroups, filled.Length); i++)
        {
            var entries = i < filled.Length ? filled[i] : [];
            var group = $"第{i + 1}组：\r\n" + string.Concat(entries.Select(entry => $"{entry.Key}{entry.Value}\r\n\r\n"));
            Log.Info(group);
            yield return group;
        }
    }
}

/// <summary>The level with the lowest or highest score for three stars.</summary>
public sealed class ScoreExtremeRecord
{
    public int value;
    public string fileName = "";
}
