using Cubegrove.Game.Board;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Shown when a level is won. Shows stars, score and rewards, and leads to the next level. The rewards are granted when the
/// window opens.
/// </summary>
public sealed partial class VictoryWindow : LevelWindow
{
    const float FollowUpPause = 1.5f;

    readonly VideoOffer video = new(VideoPlacement.hard_level_double, "tryagain");
    LevelRewards.Result result;
    bool isDoubled;
    /// <summary>
    /// Opens another window over this one: for an unlocked small game, or for a rating. Called after a pause, or when the player wants to
    /// leave this window earlier. Null if there is nothing to open.
    /// </summary>
    Action? followUp;

    static GameStatus Status => GamePlay.mGameStatus;
    static LevelInfo Level => GamePlay.mLevelInfo ?? new();

    protected override void OnCreated()
    {
        Attach(new HidesBanner());
        Attach(video).Rewarded += GrantHardLevelDouble;
        mButtonNext.OnTap(OnNextClicked);
        mButtonAds.OnTap(video.Watch);
        mButtonToEditor.Clicked += ReturnToEditor;
        mButtonToEditor.Active = LevelFilePaths.IsEditorMode;
    }

    protected override void OnShown()
    {
        if (!Status.isRewarded) Reward();
        ShowLevel(Level, mTextLevel);
        ShowResult();
        Run(PlayStars());
        Celebrate();
        Managers.Notify<IVictoryAnimation>(manager =>
        {
            if (manager.ShowGain() is { } gain) mGains.Add(gain);
        });
    }

    /// <summary>Plays the animations of the background and the mascot.</summary>
    void Celebrate()
    {
        mRays.Alpha = 0;
        mRays.FadeTo(1, .5f);
        mRays.TurnBy(360, 40).Ease(Ease.Linear).Loop();
        mFriend.Figure.Play("victory2", loops: true);
        foreach (var part in (Node[])[mFriend, mLaurels]) (part.Scale, part.Alpha) = (new(.3f), 0);
        mFriend.ScaleTo(SizeOfFriend, .4f).Ease(Ease.OutBack).Delay(.1f);
        mLaurels.ScaleTo(1, .5f).Ease(Ease.OutBack).Delay(.2f);
        mFriend.FadeTo(1, .1f).Delay(.1f);
        mLaurels.FadeTo(1, .1f).Delay(.2f);
    }

    /// <summary>Grants the rewards. Runs once for each played level, even if the window is shown several times.</summary>
    void Reward()
    {
        (Status.isRewarded, isDoubled) = (true, false);
        LevelAnalytics.SendSuccess(Level);
        LevelAnalytics.TrackMilestones(Level);
        FeatureAndStrategyManager.Instance.OnLevelPassed();
        result = LevelRewards.Grant(Level);
        followUp = result.UnlocksGame ? static () => PanelHelper.ShowPanel<SmallGameUnlockTipWindow>()
            : result.AsksForRating ? static () => PanelHelper.ShowPanel<RatingWindow>()
            : null;
        if (followUp != null) After(FollowUpPause, OpenFollowUp);
        else After(.3f, static () => InsertScreenPlayManager.Instance.TryCount(InterstitialTrigger.victory));
    }

    void ShowResult()
    {
        Tween.To(mTextScoreNum, 1, float.Lerp, static () => 0f, score => mTextScoreNum.Show((int)score), Status.score);
        var pays = result.Coins > 0;
        (mTargets.Active, mVictoryHardReward.Active) = (!pays, pays);
        mTargetGroup.ShowMissing(GamePlay.Instance?.mTargetList ?? []);
        if (pays) Tween.To(mTextPrizeDesc, 1, float.Lerp, static () => 0f, coins => mTextPrizeDesc.Show($"×{(int)coins}"), result.Coins);
        mButtonAds.Active = pays && !isDoubled && NativeSdkBridge.IsVideoReady("tryagain");
        foreach (var star in mStarList) star.Active = !Level.isClearanceCopy;
        mClearanceObj.Active = Level.isClearanceCopy;
    }

    IEnumerator<Wait> PlayStars()
    {
        foreach (var star in mStarList) star.Empty();
        if (Level.isClearanceCopy)
        {
            yield return Wait.Seconds(.3f);
            SoundThrottle.Instance.Play("star_show", .1f);
            ShakeManager.Instance.Shake();
            yield break;
        }
        yield return Wait.Seconds(.5f);
        for (var i = 0; i < result.Stars; i++)
        {
            if (i > 0) yield return Wait.Seconds(.3f);
            mStarList[i].Land(mUI, mOverlay);
        }
        yield return Wait.Seconds(.5f);
        mOverlay.Burst("confetti", new(0, mOverlay.Box.Height / 2 + 40), seconds: 6);
    }

    protected override void OnHidden()
    {
        mRays.KillTweens();
        mOverlay.Clear();
        mGains.Clear();
    }

    // ---- double coins

    void GrantHardLevelDouble()
    {
        if (isDoubled) return;
        isDoubled = true;
        LevelRewards.GrantCoins(result.Coins, isForVideo: true);
        mButtonAds.Active = false;
        AudioManager.Instance.PlaySound("sound_gold_collect");
        Tween.To(mTextPrizeDesc, 1, float.Lerp, () => (float)result.Coins, ShowCoins, 2f * result.Coins).Ease(Ease.Linear);

        void ShowCoins(float coins) => mTextPrizeDesc.Show((int)coins);
    }

    // ---- leaving the window

    /// <summary>Opens the window that is waiting to be shown over this one. Returns false if there is none.</summary>
    bool TryOpenFollowUp()
    {
        if (followUp == null) return false;
        OpenFollowUp();
        return true;
    }

    void OpenFollowUp()
    {
        var open = followUp;
        followUp = null;
        open?.Invoke();
    }

    void OnNextClicked()
    {
        if (!TryOpenFollowUp()) LevelExits.ShowLavaFirst(ContinueAfterVictory);
    }

    protected override void OnClose()
    {
        PlayClick();
        if (!TryOpenFollowUp()) LevelExits.ShowLavaFirst(ReturnToMap);
    }

    void ContinueAfterVictory()
    {
        // a round of the clearance event repeats an old level; the next round begins on the map
        var next = Level.isClearanceCopy ? null : ProgressManager.Instance.GetMadeLevel(Level.index + 1);
        Status.autoOpenNextLevel = next != null && Status.mapShownLevel < Status.mapTargetLevel;
        IsBlocked = true;
        if (next != null && Level.kind == LevelKind.normal && StartsNextInPlace)
            PanelHelper.ShowPanel<CurtainCoverWindow>(curtain => curtain.SetOnCovered(() => StartNext(next)));
        else LevelExits.ToMap();
    }

    /// <summary>True if the next level starts directly, without the map in between. Always true for new players.</summary>
    static bool StartsNextInPlace =>
        ProgressManager.Instance.currentLevelIndex < GameConfigTypeManager.Instance.GetAbLevelSettings().StarCollectionLevel
        || FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.auto_next_level);

    void StartNext(LevelInfo next)
    {
        Active = false;
        GamePlay.mLevelInfo = next;
        Status.autoOpenNextLevel = false;                    // the level begins here, so the map must not open it again
        Status.PutAvatarAt(next.index);
        StartBoosters.Set(BoosterSlots.Free);
        LevelExits.StartInPlace();
    }

    /// <summary>Returns to the level editor. Only available to level designers.</summary>
    void ReturnToEditor()
    {
        Active = false;
        LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Editor);
    }

    void ReturnToMap()
    {
        Status.autoOpenNextLevel = false;
        IsBlocked = true;
        LevelExits.ToMap();
    }
}
