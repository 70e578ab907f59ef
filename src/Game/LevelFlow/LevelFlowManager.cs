using Cubegrove.Game.Board;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Decides what follows from the events on the board: which windows and guides open, from the start of a level to its end. Also works on
/// a board without a window around it, on which robots and tests play.
/// </summary>
public sealed partial class LevelFlowManager : ILeadsLevel
{
    static GamePlay Board => GamePlay.Instance!;
    static GameStatus Status => GamePlay.mGameStatus;

    /// <summary>Normal levels have one window, timed levels another.</summary>
    public ILevelDisplay? Display => GameWindow.Instance ?? (ILevelDisplay?)TimeLimitedLevelGamingWindow.Instance;

    public bool IsPlacingBoosters => RunningGame.Find<StartPropWindow>() is { Shown: true };

    static void React(CharacterReaction reaction) => GameWindow.Instance?.RequestCharacterReaction(reaction);

    public void OnClearing()
    {
        CloseGuides();
        GameWindow.Instance?.HideInGameGift();
        AddMovesManager.Instance.LoadRemoteLimits();
    }

    /// <summary>Moves open guides to their next step.</summary>
    public void OnMoveMade()
    {
        foreach (var guide in PanelHelper.Open<GuideWindow>()) guide.GuideNext();
    }

    /// <summary>
    /// Shows the gift box, which opens after a video, once the player has made enough special pieces. Happens at most once per level.
    /// </summary>
    public void OnSpecialMade(GridPoint place)
    {
        if (Status.specialsMade < Status.giftBoxThreshold || !CanOfferGiftVideo()) return;
        Status.giftBoxThreshold = int.MaxValue;
        GameWindow.Instance?.ShowInGameGift(place.x, place.y);
    }

    static bool CanOfferGiftVideo() =>
        AdsPlayManager.Instance.CanPlayAd(VideoPlacement.gift_box_game) && NativeSdkBridge.IsVideoReady("gameinggift");
}
