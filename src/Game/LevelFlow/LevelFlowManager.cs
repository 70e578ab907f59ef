using Cubegrove.Game.Board;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Opens the windows and guides of a level, from its start to its end. The board calls this class whenever something happens on it. Robots
/// and tests play on a board without a window around it, so <see cref="Display"/> can be null.
/// </summary>
public sealed partial class LevelFlowManager : ILevelController
{
    static GamePlay Board => GamePlay.Instance!;
    static GameStatus Status => GamePlay.mGameStatus;

    /// <summary>Window around the board. Timed levels have a window of their own.</summary>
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
    /// Shows a gift box when the player has made enough special pieces, at most once per level. The player opens the gift by watching a
    /// video.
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
