using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Gift box that may appear once in a level. It opens after a video, and a special piece flies to the board.</summary>
partial class GameWindow
{
    static readonly EItemType[] Gifts = [EItemType.rocket, EItemType.bomb, EItemType.colorBall];

    readonly VideoOffer gift = new(VideoPlacement.gift_box_game, "gameinggift") { Tapped = "2_gameing_videogift_ad_click" };

    public bool ShowsGift => mGiftObj.Active;

    /// <summary>Lets the gift jump from a cell of the board to the place where it can be tapped.</summary>
    public void ShowInGameGift(int x, int y)
    {
        AdjustEventTable.TrackEvent("2_gameing_videogift_button_imp");
        mGiftObj.KillTweens();
        (mGiftObj.Active, mGiftObj.Scale) = (true, Vector2.One);
        var from = mGiftObj.Position = mGiftObj.PositionAt(GamePlay.Instance!.GetCellOnStage(x, y));
        var to = mGiftObj.PositionOn(mGiftPlace);
        var distance = Vector2.Distance(from, to);
        new Sequence(mGiftObj)
            .Append(mGiftObj.ScaleTo(1.25f, .25f).Ease(Ease.OutBack)).Append(mGiftObj.ScaleTo(1, .25f))
            .Append(mGiftObj.JumpTo(to, MathF.Abs(from.Y - to.Y) / 2, distance / 1200 * .8f).Ease(Ease.Linear))
            .Then(OnGiftLanded);
    }

    void OnGiftLanded()
    {
        mButtonGift.Active = true;
        gift.ReportOffered();
        ShakeManager.Instance.Shake();
        mGiftObj.ScaleTo(1.08f, .5f).Ease(Ease.InOutSine).Swing();
    }

    public void HideInGameGift()
    {
        mGiftObj.KillTweens();
        (mGiftObj.Active, mButtonGift.Active) = (false, false);
    }

    /// <summary>Plays the video, unless the level is about to end: then the gift would come too late.</summary>
    void OnInGameGiftButton()
    {
        if (Status.movesUsed < Status.movesLimit && !GamePlay.Instance!.AreGoalsComplete()) gift.Watch();
    }

    void GrantInGameGift()
    {
        mButtonGift.Active = false;
        mGiftObj.KillTweens();
        mGiftObj.ScaleTo(0, .3f).Ease(Ease.InBack);
        IsBlocked = true;
        Run(OpenGift());
    }

    /// <summary>Opens the gift when the board is at rest, since the cube that it replaces must not fall or be removed before.</summary>
    IEnumerator<Wait> OpenGift()
    {
        yield return Wait.Seconds(.3f);
        yield return Wait.Until(static () => GamePlay.Instance!.IsAtRest);
        After(PropFlyTrail.Seconds, () => IsBlocked = false);
        HideInGameGift();
        PlayCollectEffect(mGiftObj);
        PlayClick();
        Status.videoGiftPlayed = true;
        var board = GamePlay.Instance!;
        var cubes = board.FindPiecesOfType(EItemType.cube, includeMoving: false, includeCovered: false, includeChained: true);
        if (cubes.Count == 0) yield break;
        var cube = cubes[Dice.Game.Below(cubes.Count)];
        var piece = new PropFlyTrail(cube, Gifts[Dice.Game.Below(Gifts.Length)], board.PickDropEntry(cubesOnly: true).color);
        mOverlay.Add(piece);
        piece.Launch(mGiftObj.Position);
    }
}
