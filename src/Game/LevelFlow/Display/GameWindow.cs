using System.Globalization;
using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Display around the board while a level is played: goals, moves, score, boosters and the mascot. Contains no rules of the game. In every
/// frame, it shows the current <see cref="GameStatus"/>.
/// </summary>
public sealed partial class GameWindow : WindowBase, ILevelDisplay
{
    /// <summary>Part of the score bar that is filled in one second while the bar catches up with the score.</summary>
    const float FillSpeed = .2f;

    readonly List<TargetElement> mTargetElementList = [];
    float mBarFill;
    int mShownGoalCount;

    static GameStatus Status => GamePlay.mGameStatus;

    public static GameWindow? Instance => RunningGame.Find<GameWindow>();

    protected override void OnCreated()
    {
        mButtonConfig.OnTap(OnPauseButton);
        mButtonGift.OnTap(OnInGameGiftButton);
        Attach(gift).Rewarded += GrantInGameGift;
        ButtonListener.Get(mCharacter, scaleOnPress: false).onClick = _ => OnCharacterTapped();
        foreach (var button in mPropElementList) button.Clicked += () =>
        {
            PlayClick();
            OnBoosterButton(button.mKind);
        };
        (mMovesTip.Active, mHammerObj.Active) = (false, false);
        HideInGameGift();
    }

    /// <summary>The window has no opening animation.</summary>
    protected override void PopIn() { }

    /// <summary>Shows a level that has just been loaded. Resets the mascot, the selected booster and the hammer.</summary>
    public void BeginLevel()
    {
        ClearCharacterReaction();
        SetupCharacter();
        mChosen = null;
        EndHammerStrike();
        ShowStatus();                                        // also in the first frame, before the first update
    }

    // ---- updates in every frame

    protected override void OnUpdate() => ShowStatus();

    void ShowStatus()
    {
        mUI.Pad = DisplayEdges.Now;
        UpdateScoreBar();
        mTextMoveNum.Show(Status.MovesLeft);
        RefreshTargets();
        foreach (var button in mPropElementList) button.Refresh();
        if (mButtonGift.Active) mGiftObj.Position = mGiftObj.PositionOn(mGiftPlace);         // which moves when the window is resized
        UpdateLight();
    }

    void UpdateScoreBar()
    {
        var target = (float)Status.score / Math.Max(1, Status.targetScore);
        mBarFill = Math.Clamp(Math.Min(mBarFill + FillSpeed * Clock.Passed, target), 0, 1);
        mScoreFG.Part = mBarFill;
        if (mScoreFG.ShowStars(GameUtils.StarsFromRatio(mBarFill))) RequestCharacterReaction(CharacterReaction.smile);
        ShowNumbers();
    }

    void ShowNumbers()
    {
        var difficulty = DifficultyAdjustmentManager.Instance;
        (mTextScore.Active, mTextDifficultyInfo.Active) = (LevelFilePaths.IsEditorMode, difficulty.GetShowInfo());
        if (mTextScore.Active) mTextScore.Show(string.Create(CultureInfo.InvariantCulture, $"{Status.score}/{Status.targetScore}"));
        if (!mTextDifficultyInfo.Active) return;
        var goalsLeft = GamePlay.Instance?.GetGoalsRemainingFraction();
        mTextDifficultyInfo.Show(string.Create(CultureInfo.InvariantCulture, $"{goalsLeft:f2} / {difficulty.Factor:f2}"));
    }

    void RefreshTargets()
    {
        if (GamePlay.Instance?.mTargetList is not { } goals) return;
        while (mTargetElementList.Count < goals.Count)
        {
            mTargetElementList.Add(new());
            mTargetGroup.Add(mTargetElementList[^1]);
        }
        var wereReached = AreGoalsReached;
        for (var i = 0; i < mTargetElementList.Count; i++)
        {
            var element = mTargetElementList[i];
            element.Active = i < goals.Count;
            if (!element.Active) continue;
            var wasDone = element.IsDone;
            element.SetTarget(goals[i]);
            if (element.IsDone && !wasDone) PlayCollectEffect(element, "goal-done");
        }
        if (AreGoalsReached && !wereReached) Rejoice();
        if (goals.Count == mShownGoalCount) return;
        mShownGoalCount = goals.Count;
        mTargetGroup.Scale = new(goals.Count < 2 ? 1.25f : 1);
    }

    // ---- positions to which collected pieces fly

    /// <summary>Returns the position of a goal's counter in stage coordinates, or (0, 0) if there is no such goal.</summary>
    public Vector2 GetTargetScreenPosition(int index) => CounterAt(index)?.OnStage ?? default;

    TargetElement? CounterAt(int goal)
    {
        var exists = goal >= 0 && goal < mTargetElementList.Count && mTargetElementList[goal].Active;
        return exists ? mTargetElementList[goal] : null;
    }

    public Vector2 GetMovesScreenPosition() => mTextMoveNum.OnStage;

    public void PlayTargetCollectEffect(CollectedTargetRecord item)
    {
        if (CounterAt(item.targetIndex) is { } counter) PlayCollectEffect(counter);
    }

    /// <summary>
    /// True if all counters show that their goal is reached. The board counts a goal as reached earlier, while the last pieces are flying
    /// to the counter.
    /// </summary>
    bool AreGoalsReached => mTargetElementList.TrueForAll(static goal => !goal.Active || goal.IsDone);

    void Rejoice()
    {
        PlayCollectEffect(mTargetGroup, "goals-done");
        foreach (var (order, goal) in mTargetElementList.Index())
            if (goal.Active) goal.Rejoice(order);
    }

    public void PlayMovesAddedEffect()
    {
        PlayCollectEffect(mTextMoveNum);
        mTextMoveNum.ShakeScale(.5f, 1);
    }

    void PlayCollectEffect(Node on, string name = "collect") => mOverlay.Burst(name, on: on);

    // ---- messages and buttons

    /// <summary>Shows a message for a moment: five moves are left.</summary>
    public void ShowLast5MovesTip()
    {
        AudioManager.Instance.PlaySound("5movesTip");
        mMovesTip.KillTweens();
        (mMovesTip.Active, mMovesTip.Position) = (true, default);
        new Sequence(mMovesTip)
            .Append(mMovesTip.MoveYTo(-180, .2f).Ease(Ease.OutBounce)).Pause(1)
            .Append(mMovesTip.MoveYTo(-25, .2f).Ease(Ease.Linear))
            .Then(() => mMovesTip.Active = false);
    }

    /// <summary>True if buttons can be used: nothing on the board is moving, and no guide is shown.</summary>
    public bool CanUseHudButtons() =>
        Status is { inputLocked: false, busyCount: 0, settleHoldCount: 0 } && GamePlay.Instance?.IsBoardSettled() == true
        && !IsGuided<TestBGuide_Cube>("Cube") && !IsGuided<TestBGuide_Prop>("Prop") && !IsGuided<TestBGuide_Combine>("Combine");

    static bool IsGuided<T>(string about) where T : GuideWindow
    {
        if (PanelHelper.GetPanel<T>() is not { Active: true }) return false;
        Log.InEditor($"仅编辑器，正在引导 {about}，不能操作，中断");
        return true;
    }

    void OnPauseButton()
    {
        if (LevelFilePaths.IsEditorMode) PanelHelper.ShowPanel<EditorPauseWindow>();
        else if (CanUseHudButtons()) PanelHelper.ShowPanel<GamePauseWindow>();
    }

    void OnBackKey()
    {
        PlayClick();
        if (!CanUseHudButtons() || Status.selectedBooster != InLevelBoosterKind.none) return;
        if (LevelFilePaths.IsEditorMode) PanelHelper.ShowPanel<DeveloperTimeScaleWindow>();
        else QuitConfirmWindow.Ask();
    }
}
