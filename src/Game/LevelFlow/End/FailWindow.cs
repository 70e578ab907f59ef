using Cubegrove.Engine.Figures;
using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Shown when a level is lost: the player has declined extra moves, or a time bomb has exploded. A bar shows how much of the goals was
/// reached.
/// </summary>
public sealed class FailWindow : RetryWindow
{
    /// <summary>Number of consecutive losses after which a video offers extra moves for the next attempt.</summary>
    const int FailsUntilOffer = 3;

    readonly VideoOffer movesVideo = new(VideoPlacement.fail_3_ads, "tryagain");
    readonly Actor mFriend;
    readonly Text mTextGuanKa;
    readonly Bar mProgress;

    public FailWindow() : this(Heading(), new()) { }

    FailWindow(Text level, Bar progress) : base("LevelFailed", level, progress) =>
        (mTextGuanKa, mProgress, mFriend) = (level, progress, AddPip());

    protected override VideoOffer Video { get; } =
        new(VideoPlacement.fail_prop, "tryagain")
        {
            Offered = "fail_video_shown", Tapped = "fail_video_tapped", Watched = "fail_video_watched",
        };

    protected override void OnShown()
    {
        InsertScreenPlayManager.Instance.TryCount(InterstitialTrigger.fail);
        NativeSdkBridge.LogLevelUp(Level.index + 1, 0);
        AdjustEventTable.TrackMoment("fail_shown");
        LevelAnalytics.SendLoss("level_fail", Level);
        base.OnShown();
        ShowLevel(Level, mTextGuanKa);
        AudioManager.Instance.StopMusic();
        AudioManager.Instance.PlaySound("game_lose");
        CheerUp(mFriend.Figure);
    }

    /// <summary>Plays the mascot's animations: sad for a moment, then cheerful again.</summary>
    static void CheerUp(Figure friend)
    {
        friend.Play("fail1");
        friend.Queue("click", delay: 1.4f);
        friend.Queue("idle", loops: true, delay: 1);
    }

    protected override void ShowGoals(IEnumerable<LevelTarget> goals)
    {
        mTargets.ShowMissing(goals);
        var collected = goals.Sum(static goal => Math.Min(goal.collected, goal.required));
        mProgress.Show(collected, Math.Max(1, goals.Sum(static goal => goal.required)));
    }

    protected override void TryAgain()
    {
        if (Status.failStreak < FailsUntilOffer || !movesVideo.IsReady)
        {
            RetryLevel();
            return;
        }
        Status.failStreak = 0;
        Close();
        PanelHelper.ShowPanel<FreeBoosterWindow>(window => window.SetCallbacks(() => RetryWithPrize(fromMovesOffer: true), RetryLevel));
    }
}
