using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Reads and writes the level files that the game plays.</summary>
partial class LevelEditorBoard
{
    public static string NameOf(int levelId, int variant) => new DifficultyReviseRecord(levelId, variant).Name;
    public string FileName => NameOf(Info.levelId, mFailNum);

    /// <summary>
    /// Loads a level. If its file doesn't exist, creates a default board; if the file is invalid, keeps the open level. Returns false in
    /// both cases.
    /// </summary>
    public bool LoadLevelFile(int levelId, int variant)
    {
        var name = NameOf(levelId, variant);
        var file = LevelFilePaths.GetFile(name, GamePlay.ResPath);
        if (!File.Exists(file))
        {
            (Info.levelId, mFailNum) = (levelId, variant);
            ResetBoard();
            MakeDefaultBoard();
            MarkAsStored();
            SimpleInfoTipWindow.ShowText(MissingFile(name));
            return false;
        }
        try
        {
            Show(LevelFile.Read(File.ReadAllBytes(file)));
            (Info.levelId, mFailNum) = (levelId, variant);
            MarkAsStored();
            Changed?.Invoke();
            return true;
        }
        catch (Exception error) when (error is LevelException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name}: {error.Message}");
            SimpleInfoTipWindow.ShowText($"{name}：{error.Message}");
            return false;
        }
    }

    /// <summary>Opens a level.</summary>
    /// <exception cref="LevelException">The level does not fit into the editor. The level that was open stays open.</exception>
    public void Show(LevelData level)
    {
        if (level.cells.Find(static cell => !IsInside(cell.x, cell.y)) is { } outside)
            throw new LevelException("A cell lies outside the editor's grid", new(outside.x, outside.y));
        if (level.curtains.Find(static block => !Fits(block)) is { } misplaced)
            throw new LevelException("These curtains don't fit into the editor", new(misplaced.x, misplaced.y));
        var (goals, drops) = (LevelLines.ParseGoals(level.goalsText), LevelLines.ParseDrops(level.dropText));

        ResetBoard();
        (Info.label, Info.moves, Info.warmUpMoves) = (level.label, level.moves, level.warmUpMoves);
        (Info.maxScore, Info.reservedValue) = (level.score3, level.reserved);
        for (var slot = 0; slot < goals.Count; slot++)
        {
            if (slot == Info.goals.Count) Info.goals.Add(new());
            Info.goals[slot] = new() { itemType = goals[slot].itemType, color = goals[slot].color, count = goals[slot].required };
        }
        // the order counts: the first three drops are those of the warm-up
        var unused = Info.drops.FindAll(drop => !drops.Exists(one => one.IsLike(drop)));
        foreach (var drop in unused) drop.weight = 0;
        Info.drops = [.. drops, .. unused];

        foreach (var cell in level.cells) cells[IndexOf(cell.x, cell.y)] = cell;
        foreach (var block in level.curtains) AddCurtains(block);
        CountGroups(level.cells);
        Update();
    }

    static bool Fits(SubGoalGroupRecord curtains) =>
        IsInside(curtains.x, curtains.y) && curtains.goals.Count <= EditorLevelInfo.GoalSlots;

    void AddCurtains(SubGoalGroupRecord block)
    {
        var cell = CellAt(block.x, block.y)!;
        (cell.curtains, cell.curtainWidth, cell.curtainHeight) = (1, (byte)block.width, (byte)block.height);
        foreach (var (slot, goal) in block.goals.Index())
            cell.curtainGoals[slot] = new() { itemType = goal.itemType, color = goal.color, count = goal.required };
    }

    /// <summary>Sets the number of row groups above and below the board that a loaded level needs.</summary>
    void CountGroups(List<LevelCellData> placed)
    {
        var board = new BoardBorder();
        foreach (var cell in placed)
            if (cell.IsVisible) board.Include(cell.x, cell.y);
        if (board.maxY < board.minY) return;
        Info.dropGroups = Groups(placed.Max(static cell => cell.y) - board.maxY, RowsOfDropGroup);
        Info.scrollGroups = Groups(board.minY - placed.Min(static cell => cell.y), LevelCheck.RowsPerScroll);

        static int Groups(int rows, int groupSize) => (Math.Max(0, rows) + groupSize - 1) / groupSize;
    }

    /// <summary>Returns the level in the form in which files store it. It shares its cells with this board.</summary>
    public LevelData ToLevel()
    {
        var level = new LevelData
        {
            label = Info.label, moves = Info.moves, warmUpMoves = Info.warmUpMoves, reserved = Info.reservedValue,
            score1 = Info.maxScore, score2 = Info.maxScore, score3 = Info.maxScore,
            goalsText = string.Concat(Info.goals.Select(static goal => LevelLines.GoalLine(goal.itemType, goal.color, goal.count))),
            dropText = string.Concat(Info.ActiveDrops.Select(static drop =>
                LevelLines.DropLine(drop.itemType, drop.color, drop.layers, drop.weight))),
            cells = [.. cells.Where(IsUsed)],
        };
        foreach (var cell in level.cells)
        {
            if (cell.curtains != 1) continue;
            var block = new SubGoalGroupRecord { x = cell.x, y = cell.y, width = cell.curtainWidth, height = cell.curtainHeight };
            block.goals.AddRange(cell.curtainGoals.Select(static goal =>
                new LevelTarget { itemType = goal.itemType, color = goal.color, required = goal.count }));
            level.curtains.Add(block);
        }
        return level;
    }

    /// <summary>
    /// Saves the level, unless a required setting is missing or something lies where no file can hold it. Warns if the level isn't ready
    /// for players yet.
    /// </summary>
    public bool SaveLevelFile()
    {
        var hasGoal = Info.goals.Exists(static goal =>
            goal.itemType == EItemType.gold_element || goal.itemType != EItemType.none && goal.count > 0);
        var missing =
            !hasGoal ? "未设置关卡目标"
            : !Info.ActiveDrops.Any() ? "未设置掉落数据"
            : Info.moves < 1 && !IsTimed ? "未设置操作步数"
            : Info.maxScore < 1 ? "未设置总分" : "";
        if (missing != "")
        {
            SimpleInfoTipWindow.ShowText(missing);
            return false;
        }
        var level = ToLevel();
        if (FindError(() => LevelCheck.EnsureValid(level)) is { } error)     // nobody could open the file again
        {
            SimpleInfoTipWindow.ShowText($"保存失败：{error}");
            return false;
        }
        if (!LevelFilePaths.Save($"{FileName}.bytes", () => LevelFile.Write(level))) return false;
        MarkAsStored();
        var warning = FindError(() =>
        {
            LevelCheck.EnsurePlayable(level, IsTimed);
            LevelCheck.EnsureFinished(LevelFile.Read(LevelFile.Write(level)));       // without the unused goals of curtains
        });
        SimpleInfoTipWindow.ShowText($"保存成功：{FileName}{(warning == null ? "" : $"\n{warning}")}");
        return true;
    }

    /// <summary>Returns why the saved level can't be played, or null if it can.</summary>
    public string? FindProblem() => !File.Exists(FilePath) ? MissingFile(FileName)
        : FindError(() => LevelCheck.EnsurePlayable(LevelFile.Read(File.ReadAllBytes(FilePath)), IsTimed));

    static string MissingFile(string name) => $"关卡文件不存在：{name}";

    bool IsTimed => LevelFilePaths.IsTimedLevel(NameOf(Info.levelId, 0));

    static bool IsUsed(LevelCellData cell) =>
        cell.IsVisible || cell.itemType != EItemType.none
        || cell.cage != 0 || cell.chains != 0 || cell.curtains != 0 || cell.grass > 0 || cell.chainNet > 0;

    /// <summary>Returns why a check refuses the level, or null if it doesn't.</summary>
    static string? FindError(Action check)
    {
        try
        {
            check();
            return null;
        }
        catch (LevelException error) { return error.Message; }
    }
}
