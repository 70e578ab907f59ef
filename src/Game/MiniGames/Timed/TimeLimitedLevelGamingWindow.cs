using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Display around the board of a level with a time limit: the remaining time, the goal, and a drill that
/// comes nearer. To win, the player has to reach the goal and then tap a button that stops the clock.
/// </summary>
public sealed partial class TimeLimitedLevelGamingWindow : WindowBase, ILevelDisplay
{
    /// <summary>Additional seconds for watching a video.</summary>
    public const int MoreSeconds = 15;
    /// <summary>Remaining seconds from which the display flashes red.</summary>
    const int AlertSeconds = 10;
    /// <summary>In units per second.</summary>
    const float TrailSpeed = 800;

    int secondsLeft, secondsTotal, trailsInFlight;
    bool timedOut;

    public static TimeLimitedLevelGamingWindow? Instance => RunningGame.Find<TimeLimitedLevelGamingWindow>();

    /// <summary>True if the player has watched a video for more time in this attempt.</summary>
    public bool WasRevived { get; private set; }

    static LevelTarget? Goal => GamePlay.Instance?.mTargetList.FirstOrDefault();

    protected override void OnCreated() => mButtonStop.OnTap(OnStop);

    protected override void PopIn() { }

    protected override void OnShown()
    {
        AnalyticsSdkBridge.TrackEvent("mimigame_enter", new() { ["level_id"] = PlayerFacts.CurrentLevelIndex });
        mMine.Show();
        RestartCountdown(revived: false);
    }

    protected override void OnUpdate()
    {
        mUI.Pad = DisplayEdges.Now;
        // while a guide has darkened the board, everything around it is dark, too
        if (GamePlay.Instance is { } board) BGImageSize.Instance?.Light = mUI.Light = board.mContent.Light;
    }

    /// <summary>
    /// Leaves the level. The attempt counts as neither won nor lost. A level whose goal is reached can't be left any more.
    /// </summary>
    protected override void OnClose()
    {
        if (!mButtonClose.Active) return;
        PlayClick();
        StopTasks();                                         // the time must not run out while the map is loading
        SmallGameManager.Instance.ToMap();
    }

    // ---- the clock

    public void RestartCountdown(bool revived)
    {
        StopTasks();
        if (!revived) mOverlay.Clear();                          // removes flying pieces of the last attempt
        (timedOut, trailsInFlight, WasRevived) = (false, revived ? trailsInFlight : 0, revived);
        secondsTotal = GamePlay.mLevelInfo is { timeLimit: > 0 and var limit } ? limit : 1;
        secondsLeft = revived ? MoreSeconds : secondsTotal;
        (mStopGroup.Active, mButtonClose.Active, mAlertEffect.Active) = (false, true, false);
        ShowTime(seconds: 0);
        RefreshTargetProgress();
        Run(CountDown());
        if (GamePlay.mGameStatus.goalsReached) ShowStopHint();                   // the goal was reached when the time was already up
    }

    /// <summary>Counts the seconds. The clock stands still while a guide or another window covers the level.</summary>
    IEnumerator<Wait> CountDown()
    {
        while (!timedOut)
        {
            yield return Wait.Seconds(1);
            if (GamePlay.Instance?.AreGoalsComplete() == true || !PanelHelper.IsOnTop(this)) continue;
            timedOut = --secondsLeft < 0;
            secondsLeft = Math.Max(0, secondsLeft);
            ShowTime(seconds: 1);
        }
        yield return Wait.Seconds(1);
        PanelHelper.ShowPanel<SmallGameFailWindow>();
    }

    void ShowTime(float seconds)
    {
        var part = (float)secondsLeft / secondsTotal;
        mTextCountDown.Show(GameUtils.FormatSeconds(secondsLeft));
        mTimeProgress.PartTo(part, seconds).Ease(Ease.Linear);
        mTimeProgress.FillColour = ColourOf(part);
        mMine.MoveDrill(part, seconds);
        AudioManager.Instance.MusicAudio?.Pitch = 1 + .2f * (1 - part) * (1 - part);
        if (secondsLeft > AlertSeconds || mAlertEffect.Active) return;
        mAlertEffect.KillTweens();                           // the animation of the last attempt may still be running
        (mAlertEffect.Active, mAlertEffect.Alpha) = (true, 0);
        mAlertEffect.FadeTo(1, .5f).Swing();
    }

    /// <summary>Returns the colour of the time bar: green when full, yellow at half, then red.</summary>
    static uint ColourOf(float part)
    {
        const uint green = 0x62e03c, yellow = 0xffd22e, red = 0xff4040;
        return part >= .5f ? Colour.Mix(yellow, green, 2 * part - 1) : Colour.Mix(red, yellow, 2 * part);
    }

    // ---- the goal

    public void RefreshTargetProgress()
    {
        if (Goal is not { } goal) return;
        mTargetObject.Image = GameUtils.GetTargetSpriteName(goal.itemType, goal.color);
        mTargetProgress.Show(goal.arrived, goal.required, .2f);
    }

    public Vector2 GetTargetScreenPosition(int index) => mTargetObject.OnStage;
    public bool IsCollecting => trailsInFlight > 0;

    public bool LaunchCollectTrail(CollectedTargetRecord item)
    {
        var trail = new Node { Scale = new(.8f) }.With(new Effect("comet"));
        mOverlay.Add(trail);
        trail.Position = trail.PositionAt(GamePlay.Instance!.StagePointOf(item.worldPosition));
        var target = trail.PositionOn(mTargetObject);
        trailsInFlight++;
        trail.MoveTo(target, Vector2.Distance(trail.Position, target) / TrailSpeed).Ease(Ease.OutQuad).Then(() =>
        {
            trail.Destroy();
            OnTrailArrived(item);
        });
        return true;
    }

    void OnTrailArrived(CollectedTargetRecord item)
    {
        trailsInFlight--;
        GamePlay.Instance?.ApplyCollectEvent(item);
        PlayClick();
        mOverlay.Burst("collect", on: mTargetObject);
        RefreshTargetProgress();
    }

    // ---- the end

    /// <summary>Called when the goal is reached. Shows the button to stop the clock, with a hand that points to it.</summary>
    public void ShowStopHint()
    {
        if (timedOut) return;
        (mStopGroup.Active, mButtonClose.Active) = (true, false);
        GameUtils.Reveal(mStopGroup);
    }

    void OnStop()
    {
        if (timedOut || GamePlay.Instance?.AreGoalsComplete() != true) return;
        StopTasks();
        SmallGameManager.Instance.CompleteCurrent();
        mStopGroup.Active = false;
        Run(Win());
    }

    IEnumerator<Wait> Win()
    {
        mMine.MoveDrill(1, 1);
        mMine.StopDrill();
        yield return Wait.Seconds(1);
        mMine.PlayIdle();
        mAlertEffect.Active = false;
        yield return Wait.Seconds(1);
        PanelHelper.ShowPanel<SmallGameWinWindow>();
    }
}
