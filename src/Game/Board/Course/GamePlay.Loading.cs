using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>Loads a level file and sets up the board for it.</summary>
partial class GamePlay
{
    /// <summary>Levels with at most this many moves always keep their number of moves.</summary>
    const int FewMoves = 30;
    const int NoMoveLimit = 2_147_473_647;

    // ---- the start: what the player sees before the first move

    /// <inheritdoc cref="ILevelController.StartLevel"/>
    public void StartLevel(bool restart) => levelFlow.StartLevel(restart);
    /// <inheritdoc cref="ILevelController.BeginStartIntro"/>
    public void BeginStartIntro() => levelFlow.BeginStartIntro();
    /// <inheritdoc cref="ILevelController.ShowLevelGuide"/>
    public void ShowLevelGuide() => levelFlow.ShowLevelGuide();

    // ---- loading

    /// <summary>
    /// Loads a level. Returns false if the file is missing or damaged; the reason is logged, and the board stays empty.
    /// </summary>
    public bool LoadLevelFile(string name)
    {
        try
        {
            var (file, isFallback) = FindLevelFile(name);
            if (!File.Exists(file)) throw new LevelException($"文件不存在：{file}");
            var level = LevelFile.Read(File.ReadAllBytes(file));
            // in the second set, these levels have ten times the usual score
            if (!isFallback && ResPath == ResPath_B && mLevelInfo is { index: >= 700 and < FirstSharedLevel }) level.score3 /= 10;
            LevelCheck.EnsurePlayable(level, IsTimed);
            BuildLevel(level);
            return true;
        }
        catch (LevelException error)
        {
            ResetLevelState();
            Log.Error($"Level {name} can't be played: {error.Message}.");
            return false;
        }
    }

    /// <summary>Finds the file of a level. If the second set of levels has none, returns that of the first set.</summary>
    static (string File, bool IsFallback) FindLevelFile(string name)
    {
        var file = LevelFilePaths.GetFile(name, mLevelInfo?.index ?? 0);
        return File.Exists(file) || LevelFilePaths.IsEditorMode ? (file, false) : (LevelFilePaths.GetFile(name, ResPath_A), true);
    }

    /// <summary>Sets up the board for a level that has already been checked.</summary>
    public void BuildLevel(LevelData level)
    {
        ResetLevelState();
        mTargetList.AddRange(LevelLines.ParseGoals(level.goalsText));
        ReadDrops(level.dropText);
        (status.movesAdjustment, status.warmUpMoves, status.targetScore) = (AdjustMoves(level.moves), level.warmUpMoves, level.score3);
        status.movesLimit = status.movesAtStart = IsTimed ? NoMoveLimit : level.moves + status.movesAdjustment;

        List<LevelCellData> visible = level.cells.FindAll(static cell => cell.IsVisible);
        status.reserveCells.AddRange(level.cells.FindAll(static cell => !cell.IsVisible));
        CountPieces(visible);
        BuildCells(visible);
        BuildFallPaths();
        QueuePresetDrops();
        lowestReserveRow = status.reserveCells.Count > 0 ? status.reserveCells.Min(static cell => cell.y) : int.MaxValue;
        BuildPieces();
        AddCurtains(level.curtains);
        FindWallGroups();
        FitCameraToBoard();

        status.isVariantLevel = mLevelInfo?.HasVariant() == true;
        status.runState = GameRunState.running;
        if (!IsTimed && !LevelFilePaths.IsEditorMode) PlayerDataManager.Instance.SetPlayerInLevel(true);
        Managers.Notify<IBoardListener>(static manager => manager.OnLevelLoaded());
    }

    void ReadDrops(string text)
    {
        mDropList.AddRange(LevelLines.ParseDrops(text));
        foreach (var entry in mDropList)
            if (entry.itemType == EItemType.cube) colorWeights[entry.color] = entry.weight;
        colorWeights.LogWeights();
        status.dropWeightTotal = LevelLines.Accumulate(mDropList);
        status.cubeDropWeightTotal = mDropList.FindLast(static entry => entry.itemType == EItemType.cube)?.weight ?? 0;
    }

    /// <summary>
    /// Returns how many moves the player gets in addition to those of the level. Negative if the level should become harder.
    /// </summary>
    static int AdjustMoves(int moves)
    {
        if (mLevelInfo is not { kind: LevelKind.normal } level) return 0;
        if (moves <= FewMoves)
        {
            Log.InEditor($"关卡{level.index}，步数{moves} <= 30，不启用步数加减策略");
            return 0;
        }
        var change = UserLevelPolicyManager.Instance.GetExtraMoves(level.index);
        Log.InEditor($"获取步数调整值  {level.index}  {change}");
        return change;
    }

    void CountPieces(List<LevelCellData> visible)
    {
        foreach (var cell in visible)
            switch (cell.itemType)
            {
                case EItemType.bear: status.bearCount++; break;
                case EItemType.shelf: shelfCellMap[cell.x, cell.y] = true; break;
                case EItemType.cementWall: cementWallCellMap[cell.x, cell.y] = true; break;
                case EItemType.balloonLauncher_left or EItemType.balloonLauncher_right: status.hasBalloonLaunchers = true; break;
                case EItemType.balloon when cell.color.IsCubeColour && !status.balloonColors.Contains(cell.color):
                    status.balloonColors.Add(cell.color);
                    break;
            }
    }

    // ---- clearing the previous level

    /// <summary>Removes the previous level, including moving pieces and effects that lock the board.</summary>
    void ResetLevelState()
    {
        levelFlow.OnClearing();
        ClearBoard();
        StopTasks();
        mContent.Clear();
        foreach (var overlay in RunningGame.Current.Screen.All<BoardOverlay>()) overlay.ResetForLevel();

        cellGrid.Clear();
        shelfCellMap.Clear();
        cementWallCellMap.Clear();
        cells.Clear();
        cellObjects.Clear();
        pieces.Clear();
        pieceObjects.Clear();
        subGoalGroups.Clear();
        curtainObjects.Clear();
        mTargetList.Clear();
        mDropList.Clear();
        colorWeights.Reset();
        mBorder.Reset();
        status.BeginLevel(IsTimed);
    }

    /// <summary>Removes all elements from the screen and stops the rules.</summary>
    public void ClearBoard()
    {
        status.runState = GameRunState.none;
        for (var i = 0; i < pieceObjects.Count; i++)
        {
            pieceObjects[i]?.KillTweens();                   // releases their locks before the counters are reset
            pieceObjects[i]?.Destroy();
            pieceObjects[i] = null;
        }
        foreach (var cell in cellObjects) cell.Destroy();
        foreach (var curtain in curtainObjects) curtain?.Destroy();
        mMask.Openings.Clear();
    }
}
