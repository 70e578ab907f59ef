using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Asks for confirmation before the player leaves a level, and shows what would be lost. A level that is quit counts as lost.
/// </summary>
public sealed partial class QuitConfirmWindow : WindowBase
{
    const float Above = 500;

    Action? onQuit;
    /// <summary>Pages with warnings that the player still has to see before the level is quit.</summary>
    Queue<Node> nextPages = [];

    /// <summary>Opens the window. If the player quits, a window with the choice to try the level again follows.</summary>
    public static void Ask() => PanelHelper.ShowPanel<QuitConfirmWindow>(static window => window.SetCloseCallback(static () =>
    {
        if (GamePlay.mLevelInfo is { kind: LevelKind.gold_level }) PanelHelper.ShowPanel<GoldLevelReplayWindow>();
        else PanelHelper.ShowPanel<ReplayWindow>();
    }));

    /// <summary>Sets the action that runs after the player has quit.</summary>
    public void SetCloseCallback(Action call) => onQuit = call;

    protected override void OnCreated()
    {
        mButtonContinue.Clicked += OnClose;
        mButtonQuit.OnTap(OnQuitConfirmed);
    }

    protected override void OnShown()
    {
        var warnings = new LossWarnings();
        nextPages = warnings.Choose(mPushLvObj, mDeepSeaObj);
        mText_1.Localise(warnings.TextKey);
        warnings.Show(mStakes, mDeepSeaPrizeList);
        mCrowns.Refresh();
        mFailTip.Refresh();
        mTopGroup.Position.Y = Above;
        mTopGroup.MoveYTo(0, .3f).Ease(Ease.OutBackBy(1.5f));
        var life = LossWarnings.CostsLife ? mImageLiveLose : mImageLiveInfinite;
        mPages.Show(nextPages.TryDequeue(out var first) ? first : life);
    }

    /// <summary>Quits the level. If the player would lose both progress and prizes, the prizes are shown first.</summary>
    void OnQuitConfirmed()
    {
        if (nextPages.TryDequeue(out var page))
        {
            mPages.SlideTo(page);
            return;
        }
        InsertScreenPlayManager.Instance.TryCount(InterstitialTrigger.pause);
        Close();
        PlayerDataManager.Instance.LoseLevel();
        GamePlay.mGameStatus.endWindowShown = true;          // collected items may still be flying, after which the level would end again
        AudioManager.Instance.FadeOutMusic(1);
        if (onQuit != null) LevelExits.ShowLavaFirst(onQuit);
    }
}
