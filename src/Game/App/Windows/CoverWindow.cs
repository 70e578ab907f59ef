using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.App;

/// <summary>Base of loading screens, which hide the screen while its content is replaced. Shows the landscape of the next level.</summary>
public abstract class CoverWindow : WindowBase
{
    protected const float FadeOutSeconds = .5f;
    const float SizeOfPip = 1.9f;

    readonly Landscape mLoading_2 = new() { BlocksTaps = true };
    readonly Actor mPip = new("pip", onGround: true) { Position = new(0, 30) };
    readonly Text mTextLoading = Label(Violet, size: Huge);

    protected CoverWindow()
    {
        FixedOrder = TopOrder;
        mAc_ESC = static () => { };
        var pipAndText = Column(mPip, mTextLoading).Gap(Huge);
        pipAndText.Position.Y = -130;
        FillStage(mLoading_2, pipAndText);
    }

    protected override void PopIn() => Run(ShowCover());

    IEnumerator<Wait> ShowCover()
    {
        var opensLevel = LevelManager.Instance.targetScene == SceneId.level_GamePlay;
        mLoading_2.Show(opensLevel && GamePlay.mLevelInfo is { } level ? level.index : ProgressManager.Instance.currentLevelIndex);
        (mLoading_2.Alpha, mPip.Alpha, mPip.Scale) = (0, 1, default);
        mTextLoading.Show("");
        mLoading_2.FadeTo(1, .5f);
        yield return Wait.Frame;
        mTextLoading.Localise("Loading");
        mPip.Figure.Play("idle3", loops: true);
        mPip.ScaleTo(SizeOfPip, .3f).Ease(Ease.OutBack);
    }

    /// <summary>Fades the loading screen out.</summary>
    protected void FadeOut()
    {
        mTextLoading.Show("");
        mPip.FadeTo(0, FadeOutSeconds / 2);                  // gone before the new board is visible
        mLoading_2.FadeTo(0, FadeOutSeconds);
    }
}
