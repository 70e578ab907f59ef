using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Shows what the level asks for, for a moment, and goes by itself. Whoever is in a hurry taps.</summary>
public sealed partial class MissionTargetWindow : WindowBase
{
    const float Above = 1300, Rest = -50, Dark = .8f, Way = .3f;

    readonly VideoOffer video = new(VideoPlacement.mission_target, "tryagain") { Tapped = "2_goal_ad_click", Watched = "2_goal_ad_imp" };
    Sequence? mSequence;

    /// <summary>The level begins on the board that is there: the country grows dark instead of being dark.</summary>
    public bool mFadeIn { get; set; }

    protected override void OnCreated()
    {
        mButtonSpeedUp.Clicked += OnSpeedUp;
        mButtonAds.Clicked += video.Watch;                   // a booster for a video; the button is never shown
        Attach(video).Rewarded += static () => StartBoosters.AddPrize(LevelPreviewWindow.PickAdBoosterPrize());
    }

    protected override void PopIn() { }

    protected override void OnShown()
    {
        (mButtonSpeedUp.Active, mButtonAds.Active) = (false, false);
        (mPanel.Position, mImageBG.Alpha) = (new(0, Above), 0);
        Run(ShowLevel());
    }

    IEnumerator<Wait> ShowLevel()
    {
        yield return Wait.Frame;                             // who opens it says how
        if (!mFadeIn) mImageBG.Alpha = Dark;
        yield return Wait.Seconds(.8f);
        ShowGoals();
    }

    void ShowGoals()
    {
        var goals = GamePlay.Instance?.mTargetList ?? [];
        mTargets.Show(goals);
        mTargets.Scale = new(goals.Count < 3 ? 1.25f : 1);
        if (mFadeIn) mImageBG.FadeTo(Dark, Way);

        mSequence = new Sequence(this)
            .Pause(.5f).Call(static () => AudioManager.Instance.PlaySound("dialogin"))
            .Append(mPanel.MoveYTo(Rest, Way).Ease(Ease.OutBack)).Call(OnLanded)
            .Pause(1.2f).Call(static () => AudioManager.Instance.PlaySound("dialogout"))
            .Append(mPanel.MoveYTo(Above, Way).Ease(Ease.InBack)).Join(mImageBG.FadeTo(0, Way));
        mSequence.Then(Finish);
    }

    void OnLanded()
    {
        mButtonSpeedUp.Active = true;
        mFriend.Figure.Play("click");
        mFriend.Figure.Queue("idle", loops: true);
    }

    void Finish() => Active = false;

    /// <summary>A tap sends the window away early, but not in the very first level.</summary>
    void OnSpeedUp()
    {
        if (ProgressManager.Instance.currentLevelIndex < 1)
        {
            Log.InEditor("仅在编辑器上输出，游戏进度 < 1 ，不能加速");
            return;
        }
        mButtonSpeedUp.Active = false;
        mSequence?.Kill();
        new Sequence(this).Append(mPanel.MoveYTo(Above, Way).Ease(Ease.OutSine)).Join(mImageBG.FadeTo(0, Way)).Then(Finish);
    }

    protected override void OnHidden() => mSequence?.Kill();
}
