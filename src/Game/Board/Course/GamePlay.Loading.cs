using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>Reads a level file and makes it the level that is played.</summary>
partial class GamePlay
{
    /// <summary>Short levels stay as they are, however somebody plays.</summary>
    const int FewMoves = 30;
    const int NoMoveLimit = 2_147_473_647;

    /// <summary>No: the file is missing or damaged, and the log says why. Then there is no board, and nothing is recorded.</summary>
    public bool LoadLevelFile(string name)
    {
        try
        {
            var (file, isFallback) = FindLevelFile(name);
            if (!File.Exists(file)) throw new LevelException($"文件不存在：{file}");
            var level = LevelFile.Read(File.ReadAllBytes(file));
            if (!isFallback && ResPath == ResPath_B && mLevelInfo is { index: >= 700 and < FirstEventLevel }) level.score3 /= 10;
            LevelCheck.Playable(level, IsTimed);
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

    /// <summary>The second set of levels has gaps: the first one fills them.</summary>
    static (string File, bool IsFallback) FindLevelFile(string name)
    {
        var file = LevelFilePaths.GetFile(name, mLevelInfo?.index ?? 0);
        return File.Exists(file) || LevelFilePaths.IsEditorMode ? (file, false) : (LevelFilePaths.GetFile(name, ResPath_A), true);
    }

    /// <summary>Makes a checked level the one that is played.</summary>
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
        HangCurtains(level.curtains);
        FindWallGroups();
        FitCameraToBoard();

        status.isVariantLevel = mLevelInfo?.HasVariant() == true;
        status.runState = GameRunState.running;
        if (!IsTimed && !LevelFilePaths.IsEditorMode) PlayerDataManager.Instance.SetPlayerInLevel(true);
        Managers.Tell<IHearsBoard>(static manager => manager.OnLevelLoaded());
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

    /// <summary>A few moves more or fewer, for how somebody plays.</summary>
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
                case EItemType.balloon when cell.color.IsOfCubes && !status.balloonColors.Contains(cell.color):
                    status.balloonColors.Add(cell.color);
                    break;
            }
    }

    // ---- the end of the level before

    /// <summary>Removes what is left of the last level. A piece that still moves, or an effect that still holds the board, must not reach the next one.</summary>
    void ResetLevelState()
    {
        EndGuides();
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
        AddMovesManager.Instance.LoadRemoteLimits();
        Display?.HideInGameGift();
    }

    /// <summary>Takes everything off the screen. The rules stand still from here on.</summary>
    public void ClearBoard()
    {
        status.runState = GameRunState.none;
        for (var i = 0; i < pieceObjects.Count; i++)
        {
            pieceObjects[i]?.KillTweens();                   // each lets go of the board before the next level counts anew
            pieceObjects[i]?.Destroy();
            pieceObjects[i] = null;
        }
        foreach (var cell in cellObjects) cell.Destroy();
        foreach (var curtain in curtainObjects) curtain?.Destroy();
        mMask.Openings.Clear();
    }
}
