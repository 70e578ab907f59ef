using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Shows the goals for a few seconds when a level begins. A tap closes the window earlier.</summary>
public sealed partial class MissionTargetWindow : WindowBase
{
    /// <summary>Vertical position of the panel outside the screen, and while it is shown.</summary>
    const float Above = 1300, Rest = -50;
    const float DarkAlpha = .8f, MoveSeconds = .3f;

    readonly VideoOffer video = new(VideoPlacement.mission_target, "tryagain") { Tapped = "2_goal_ad_click", Watched = "2_goal_ad_imp" };
    Sequence? mSequence;

    /// <summary>True to darken the background gradually, because the player already sees the board. Otherwise it is dark at once.</summary>
    public bool mFadeIn { get; set; }

    protected override void OnCreated()
    {
        mButtonSpeedUp.Clicked += OnSpeedUp;
        mButtonAds.Clicked += video.Watch;                   // offers a booster for a video, but the button is never shown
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
        yield return Wait.Frame;                             // mFadeIn is set only after this window has been shown
        if (!mFadeIn) mImageBG.Alpha = DarkAlpha;
        yield return Wait.Seconds(.8f);
        ShowGoals();
    }

    void ShowGoals()
    {
        var goals = GamePlay.Instance?.mTargetList ?? [];
        mTargets.Show(goals);
        mTargets.Scale = new(goals.Count < 3 ? 1.25f : 1);
        if (mFadeIn) mImageBG.FadeTo(DarkAlpha, MoveSeconds);

        mSequence = new Sequence(this)
            .Pause(.5f).Call(static () => AudioManager.Instance.PlaySound("dialogin"))
            .Append(mPanel.MoveYTo(Rest, MoveSeconds).Ease(Ease.OutBack)).Call(OnLanded)
            .Pause(1.2f).Call(static () => AudioManager.Instance.PlaySound("dialogout"))
            .Append(mPanel.MoveYTo(Above, MoveSeconds).Ease(Ease.InBack)).Join(mImageBG.FadeTo(0, MoveSeconds));
        mSequence.Then(Finish);
    }

    void OnLanded()
    {
        mButtonSpeedUp.Active = true;
        mFriend.Figure.Play("click");
        mFriend.Figure.Queue("idle", loops: true);
    }

    void Finish() => Active = false;

    /// <summary>Closes the window early. Not possible in the very first level.</summary>
    void OnSpeedUp()
    {
        if (ProgressManager.Instance.currentLevelIndex < 1)
        {
            Log.InEditor("仅在编辑器上输出，游戏进度 < 1 ，不能加速");
            return;
        }
        mButtonSpeedUp.Active = false;
        mSequence?.Kill();
        new Sequence(this).Append(mPanel.MoveYTo(Above, MoveSeconds).Ease(Ease.OutSine)).Join(mImageBG.FadeTo(0, MoveSeconds)).Then(Finish);
    }

    protected override void OnHidden() => mSequence?.Kill();
}
