using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>The level and its file: the one that the game plays.</summary>
partial class LevelEditorBoard
{
    public static string NameOf(int levelId, int variant) => new DifficultyReviseRecord(levelId, variant).Name;
    public string FileName => NameOf(Info.levelId, mFailNum);

    /// <summary>A level that isn't there yet begins with a plain board. One that can't be read, or lies beyond the sheet, leaves the open one as it is.</summary>
    public bool LoadLevelFile(int levelId, int variant)
    {
        var name = NameOf(levelId, variant);
        var file = LevelFilePaths.GetFile(name, GamePlay.ResPath);
        if (!File.Exists(file))
        {
            (Info.levelId, mFailNum) = (levelId, variant);
            ResetBoard();
            MakeDefaultBoard();
            SimpleInfoTipWindow.Say($"关卡文件不存在：{name}");
            return false;
        }
        try
        {
            Show(LevelFile.Read(File.ReadAllBytes(file)));
            (Info.levelId, mFailNum) = (levelId, variant);
            Changed?.Invoke();
            return true;
        }
        catch (Exception error) when (error is LevelException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{name}: {error.Message}");
            SimpleInfoTipWindow.Say($"{name}：{error.Message}");
            return false;
        }
    }

    /// <exception cref="LevelException">The sheet can't hold it. Then nothing has changed.</exception>
    public void Show(LevelData level)
    {
        if (level.cells.Find(static cell => !IsInside(cell.x, cell.y)) is { } outside) throw new LevelException("A cell lies outside the sheet", new(outside.x, outside.y));
        if (level.curtains.Find(static block => !IsInside(block.x, block.y) || block.goals.Count > EditorLevelInfo.GoalSlots) is { } odd) throw new LevelException("These curtains have no place on the sheet", new(odd.x, odd.y));
        var (goals, drops) = (LevelLines.ParseGoals(level.goalsText), LevelLines.ParseDrops(level.dropText));

        ResetBoard();
        (Info.label, Info.moves, Info.maxScore, Info.warmUpMoves, Info.reservedValue) = (level.label, level.moves, level.score3, level.warmUpMoves, level.reserved);
        for (var slot = 0; slot < goals.Count; slot++)
        {
            if (slot == Info.goals.Count) Info.goals.Add(new());
            Info.goals[slot] = new() { itemType = goals[slot].itemType, color = goals[slot].color, count = goals[slot].required };
        }
        foreach (var drop in Info.drops)
            drop.weight = drops.Find(one => (one.itemType, one.color, one.layers) == (drop.itemType, drop.color, drop.layers))?.weight ?? 0;

        foreach (var cell in level.cells) cells[IndexOf(cell.x, cell.y)] = cell;
        foreach (var cell in level.cells) Link(cell);
        foreach (var block in level.curtains) Hang(block);
        FindGroups(level.cells);
        Update();
    }

    void Hang(SubGoalGroupRecord block)
    {
        var cell = CellAt(block.x, block.y)!;
        (cell.curtains, cell.curtainWidth, cell.curtainHeight) = (1, (byte)block.width, (byte)block.height);
        foreach (var (slot, goal) in block.goals.Index()) cell.curtainGoals[slot] = new() { itemType = goal.itemType, color = goal.color, count = goal.required };
    }

    /// <summary>Counts the groups of rows above and below the board: as many as reach the outermost pieces.</summary>
    void FindGroups(List<LevelCellData> placed)
    {
        var board = new BoardBorder();
        foreach (var cell in placed)
            if (cell.IsVisible) board.Include(cell.x, cell.y);
        if (board.maxY < board.minY) return;
        Info.dropGroups = Groups(placed.Max(static cell => cell.y) - board.maxY, RowsOfDropGroup);
        Info.scrollGroups = Groups(board.minY - placed.Min(static cell => cell.y), LevelCheck.RowsPerScroll);

        static int Groups(int rows, int inOne) => (Math.Max(0, rows) + inOne - 1) / inOne;
    }

    /// <summary>The level as its file holds it.</summary>
    public LevelData ToLevel()
    {
        var level = new LevelData
        {
            label = Info.label, moves = Info.moves, score1 = Info.maxScore, score2 = Info.maxScore, score3 = Info.maxScore, warmUpMoves = Info.warmUpMoves, reserved = Info.reservedValue,
            goalsText = string.Concat(Info.goals.Select(static goal => LevelLines.GoalLine(goal.itemType, goal.color, goal.count))),
            dropText = string.Concat(Info.ActiveDrops.Select(static drop => LevelLines.DropLine(drop.itemType, drop.color, drop.layers, drop.weight))),
            cells = [.. cells.Where(static cell => cell.IsVisible || cell.itemType != EItemType.none || cell.cage != 0 || cell.chains != 0 || cell.curtains != 0 || cell.grass > 0 || cell.chainNet > 0)],
        };
        foreach (var cell in level.cells)
        {
            if (cell.curtains != 1) continue;
            var block = new SubGoalGroupRecord { x = cell.x, y = cell.y, width = cell.curtainWidth, height = cell.curtainHeight };
            block.goals.AddRange(cell.curtainGoals.Select(static goal => new LevelTarget { itemType = goal.itemType, color = goal.color, required = goal.count }));
            level.curtains.Add(block);
        }
        return level;
    }

    /// <summary>What is missing is said, and nothing is written then. What only can't be played yet may be saved, and is said too.</summary>
    public bool SaveLevelFile()
    {
        var missing =
            !Info.goals.Exists(static goal => goal.itemType == EItemType.gold_element || goal.itemType != EItemType.none && goal.count > 0) ? "未设置关卡目标"
            : !Info.ActiveDrops.Any() ? "未设置掉落数据"
            : Info.moves < 1 ? "未设置操作步数"
            : Info.maxScore < 1 ? "未设置总分" : "";
        if (missing != "")
        {
            SimpleInfoTipWindow.Say(missing);
            return false;
        }
        var level = ToLevel();
        if (!LevelFilePaths.Save($"{FileName}.bytes", () => LevelFile.Write(level))) return false;
        SimpleInfoTipWindow.Say($"保存成功：{FileName}{WhyNotPlayable(level)}");
        return true;
    }

    static string WhyNotPlayable(LevelData level)
    {
        try
        {
            LevelCheck.Playable(level);
            return "";
        }
        catch (LevelException error) { return $"\n{error.Message}"; }
    }
}
