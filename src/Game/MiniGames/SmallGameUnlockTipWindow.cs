using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.MiniGames;

partial class SmallGameUnlockTipWindow
{
    readonly TextButton mButtonPlay = Button(Green, "PlaySmallGame", size: Large);
    readonly Link mButtonSkip = Link("SkipText");

    public SmallGameUnlockTipWindow() : base("SmallGameName") => Fill(
        Showcase(Orange, "timed/watch"), Paragraph("SmallGameUnlockTipDesc", Large), Buttons(mButtonPlay), mButtonSkip);
}

/// <summary>Shown when a won level has unlocked a small game. The game can be started at once.</summary>
public sealed partial class SmallGameUnlockTipWindow : WindowBase
{
    const float SecondsUntilSkip = 2;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonPlay.OnTap(OnPlay);
        mButtonSkip.Clicked += OnClose;
    }

    protected override void OnShown()
    {
        (mButtonSkip.IsVisible, mAc_ESC) = (false, static () => { });
        After(SecondsUntilSkip, () => mButtonSkip.IsVisible = true);
    }

    /// <summary>Starts the game. A level starts in the current scene, while a curtain hides the change of the board.</summary>
    void OnPlay()
    {
        var games = SmallGameManager.Instance;
        if (games.GetLastUndone() is not { } game) return;
        IsBlocked = true;
        if (game.Scene != SceneId.level_GamePlay)
        {
            games.Current = game;
            LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, game.Scene);
            return;
        }
        PanelHelper.ShowPanel<CurtainCoverWindow>(curtain => curtain.SetOnCovered(() =>
        {
            (games.Current, GamePlay.mLevelInfo) = (game, TimeLimitedLevelManager.Instance.GetLevel(game.Level));
            PanelHelper.HidePanel<VictoryWindow>();
            Active = false;
            LevelExits.StartInPlace();
        }));
    }
}
