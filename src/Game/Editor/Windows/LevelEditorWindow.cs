using System.Globalization;
using Cubegrove.Game.Board;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Editor;

/// <summary>Main window of the level editor, with the settings of the open level and buttons for all tools.</summary>
public sealed partial class LevelEditorWindow : WindowBase
{
    const int FirstGoldLevel = 20001, FirstTimedLevel = 21001;
    /// <summary>
    /// Time limit for trying out a new timed level; other levels ignore it. <see cref="TimeLimitedLevelManager"/> contains the time limits
    /// for players.
    /// </summary>
    const int SecondsForNewLevel = 60;

    static readonly string[] Difficulties = ["普通关卡", "<color=#c06000>困难关卡</color>", "<color=#d00000>非常困难</color>"];

    public static LevelEditorWindow? Instance => PanelHelper.GetPanel<LevelEditorWindow>();

    static LevelEditorBoard Board => LevelEditorBoard.Instance;
    static EditorLevelInfo Info => Board.Info;

    protected override void OnCreated()
    {
        mInputField_ID.Edited += Open;
        mInputField_Moves.Edited += static moves => Info.moves = moves;
        mInputField_MaxScore.Edited += static score => Info.maxScore = score;
        mInputField_TimeBomb.Edited += static moves => Info.timeBombMoves = (byte)moves;
        mInputField_DropGroup.Edited += groups => SetGroups(groups, Info.scrollGroups);
        mInputField_ScrollGroup.Edited += groups => SetGroups(Info.dropGroups, groups);
    }

    protected override void OnShown() => RefreshFields();

    /// <summary>Updates all fields. Called when the level has changed.</summary>
    public void RefreshFields()
    {
        mInputField_ID.Value = Board.mFailNum == 0 ? $"{Info.levelId}" : $"{Info.levelId}_{Board.mFailNum}";
        (mInputField_Moves.Value, mInputField_MaxScore.Value, mInputField_TimeBomb.Value) = (Info.moves, Info.maxScore, Info.timeBombMoves);
        (mInputField_DropGroup.Value, mInputField_ScrollGroup.Value) = (Info.dropGroups, Info.scrollGroups);
        mTargetElementList.Show(Info.goals);
        mDropElementList.Clear();
        foreach (var drop in Info.ActiveDrops)
            mDropElementList.Add(Column(EditorDropWindow.PictureOf(drop, 44), Text(size: Small).Show(drop.weight)).Gap(Small));
        mSliderCameraPos.Active = Info.dropGroups + Info.scrollGroups > 0;
        mButtonGuide.IsOn = File.Exists(EditorGuideWindow.File);
        mButtonDifficultyRevise.IsOn = DifficultyReviseFile.Instance.HasVariants(Info.levelId);
        if (ProgressManager.Instance.GetLevelInfo(Info.levelId - 1) is { } level)
            mButtonHard.Caption.ShowTagged(Difficulties[(int)level.difficulty]);
    }

    void SetGroups(int drops, int scrolls)
    {
        Board.SetGroups(drops, scrolls);
        RefreshFields();
        ShowBoard();
    }

    /// <summary>Scrolls to the board, which is between the rows above and below it.</summary>
    public void ShowBoard()
    {
        float above = LevelEditorBoard.RowsOfDropGroup * Info.dropGroups;
        float below = LevelCheck.RowsPerScroll * Info.scrollGroups;
        mSliderCameraPos.Value = above / Math.Max(1, above + below);
    }

    // ---- opening and saving

    /// <summary>Opens the level that was typed: "12" is a level, "12_5" its variant 5.</summary>
    void Open(string typed)
    {
        PlayClick();
        var numbers = typed.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(ParseNumber).ToArray();
        if (numbers is [> 0 and var levelId, ..]) Open(levelId, numbers.ElementAtOrDefault(1));
        else
        {
            if (numbers.Length > 0) SimpleInfoTipWindow.ShowText("关卡id 必须大于 0");
            RefreshFields();                                 // the field shows again which level is open
        }

        static int ParseNumber(string text) =>
            int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public void Open(int levelId, int variant = 0)
    {
        RefreshFields();                                     // the designer can decide to keep the present level open
        Board.Leave(() =>
        {
            Board.LoadLevelFile(levelId, variant);
            RefreshFields();
            ShowBoard();
        });
    }

    void OnSaveClick() => Board.Save(() =>
    {
        DifficultyReviseFile.Instance.ScanLevelFiles();
        RefreshFields();
    });

    void OnHardClick()
    {
        ProgressManager.Instance.CycleLevelDifficulty(Info.levelId - 1);
        RefreshFields();
    }

    static void OnShowXYClick()
    {
        Info.toggleFlag = !Info.toggleFlag;
        Board.Update();
    }

    void OnCheckTargetClick()
    {
        Board.CheckItems(Info.goals);
        RefreshFields();
    }

    // ---- trying out the level

    /// <summary>Plays the saved level, without unsaved changes. The editor still has them when the designer returns.</summary>
    void OnPlayClick()
    {
        if (Board.FindProblem() is { } problem)
        {
            SimpleInfoTipWindow.ShowText(problem);
            return;
        }
        var index = Info.levelId - 1;
        ProgressManager.Instance.SetFailCount(index, Board.mFailNum);
        DifficultyReviseFile.Instance.SaveReviseText();      // otherwise the game would not find a new or renamed variant
        ProgressManager.Instance.LoadDifficultyRevise();
        GamePlay.mLevelInfo = FindLevel(Info.levelId);
        SmallGameManager.Instance.Current = null;            // otherwise a win would count for the last small game
        GamePlay.mGameStatus.PutAvatarAt(index);
        LevelManager.Instance.SwitchScene(SceneId.level_Editor, SceneId.level_GamePlay);
    }

    /// <summary>Returns the level's entry in the game's lists, or creates one for a new level.</summary>
    static LevelInfo FindLevel(int levelId) =>
        ProgressManager.Instance.GetLevelInfo(levelId - 1)
        ?? (levelId >= FirstTimedLevel ? TimeLimitedLevelManager.Instance.GetLevel(levelId - FirstTimedLevel) : null)
        ?? new()
        {
            index = levelId - 1, displayName = $"{levelId}", fileName = $"zvq_level_{levelId}", guideFileName = $"zvqguide_{levelId}",
            kind = levelId switch
            {
                >= FirstTimedLevel => LevelKind.time_limited_level,
                >= FirstGoldLevel => LevelKind.gold_level,
                _ => LevelKind.normal,
            },
            timeLimit = SecondsForNewLevel,
            failCount = Board.mFailNum, variantThresholds = { Board.mFailNum },
        };

    /// <summary>
    /// Returns the number in the name of the level's file, by which the editor opens it. The index of a level is not enough:
    /// gold levels, timed levels and levels of events have files of their own.
    /// </summary>
    public static int NumberOf(LevelInfo level) =>
        int.TryParse(level.fileName.Split('_')[^1], CultureInfo.InvariantCulture, out var number) ? number : level.index + 1;

    void OnExitClick()
    {
        if (!Board.HasUnsavedChanges) Board.mFailNum = 0;
        LevelManager.Instance.SwitchScene(SceneId.level_Editor, SceneId.level_Main);
    }

    // ---- hiding the tools

    /// <summary>Hides or shows the tools when the space bar is pressed, unless a text field has the focus.</summary>
    protected override void OnUpdate()
    {
        if (!RunningGame.Current.Screen.Keys.WasReleased(Key.Space) || RunningGame.Current.Screen.Keys.Focus != null) return;
        mTopGroup.Active = !mTopGroup.Active;
        PanelHelper.GetPanel<CardSelectWindow>()?.Toggle();
    }
}
