using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Boosters that are used during a level: a tap on a button selects one, and the next tap on the board uses it.</summary>
partial class GameWindow
{
    /// <summary>Duration of the hammer's flight, time from its arrival to the strike, and total time at the target. In seconds.</summary>
    const float HammerFlight = .25f, HammerStrike = .72f, HammerStay = 1;

    /// <summary>Offset from the end of the hammer's handle to its head.</summary>
    static readonly Vector2 HammerReach = new(74, -9);

    Sequence? strike;

    public void OnBoosterButton(PrizeKind kind)
    {
        if (!CanUseHudButtons()) return;
        GuideNext();
        var booster = PropElement.BoosterOf(kind);
        if (PlayerDataManager.Instance.inventory.CountOf(kind) < 1) OfferBooster(kind);
        else if (Status.selectedBooster == InLevelBoosterKind.none)
        {
            Status.selectedBooster = booster;
            mChosen = FindButton(kind);
        }
        else if (Status.selectedBooster == booster)
        {
            Status.selectedBooster = InLevelBoosterKind.none;
            mChosen = null;
        }
    }

    void OfferBooster(PrizeKind kind) => PanelHelper.ShowPanel<BuyPropWindow>(window => window.ShowForProp(kind, bought =>
    {
        if (bought != PrizeKind.none) OnBoosterButton(bought);
    }));

    /// <summary>Completes the current step of a guide that explains a booster, if one is open.</summary>
    static void GuideNext()
    {
        foreach (var guide in PanelHelper.Open<BoosterGuide>()) guide.GuideNext();
    }

    public PropElement FindButton(PrizeKind kind) => Array.Find(mPropElementList, button => button.mKind == kind)!;

    // ---- using a booster

    /// <summary>Called when the board has accepted the selected booster. Removes it from the inventory and plays its animation.</summary>
    /// <param name="place">Target of the booster, in units of the board.</param>
    public void OnBoosterUsed(InLevelBoosterKind booster, Vector2 place, GridPoint cell)
    {
        if (Array.Find(mPropElementList, button => PropElement.BoosterOf(button.mKind) == booster) is not { } button) return;
        mChosen = null;
        Spend(button.mKind);
        IsBlocked = true;
        if (booster == InLevelBoosterKind.hammer) PlayHammerStrike(button, place, cell);
        else After(1, () => IsBlocked = false);
    }

    /// <summary>Removes a booster from the inventory. While a guide explains a booster, using it is free.</summary>
    static void Spend(PrizeKind kind)
    {
        var cost = PanelHelper.Open<BoosterGuide>().Any() ? 0 : 1;
        var inventory = PlayerDataManager.Instance.inventory;
        var left = Math.Max(0, inventory.CountOf(kind) - cost);
        var (name, moment) = ("", "");
        switch (kind)
        {
            case PrizeKind.prop_hammer:
                inventory.SetGameProp1(left);
                (name, moment) = ("2_hammer_item_use_act", "hammer_used_day_5_to_7");
                break;
            case PrizeKind.prop_rocket_cross:
                inventory.SetGameProp2(left);
                (name, moment) = ("2_cross_item_use_act", "cross_rocket_used_day_5_to_7");
                break;
            case PrizeKind.prop_ferrisWheel:
                inventory.SetGameProp3(left);
                (name, moment) = ("2_same_item_use_act", "ferris_wheel_used_day_5_to_7");
                break;
        }
        AdjustEventTable.TrackEvent(name);
        if (AppOpenCountManager.Instance.IsInDays5To7()) AdjustEventTable.TrackMoment(moment);
        PlayerInventory.TrackRewardItems(new()
        {
            gameProp1 = kind == PrizeKind.prop_hammer ? -cost : 0,
            gameProp2 = kind == PrizeKind.prop_rocket_cross ? -cost : 0,
            gameProp3 = kind == PrizeKind.prop_ferrisWheel ? -cost : 0,
        }, ItemChangeReason.use_in_game);
    }

    /// <summary>Shows the hammer. Its target is locked until it strikes: the level can't end before, since the strike may win it.</summary>
    void PlayHammerStrike(PropElement button, Vector2 place, GridPoint cell)
    {
        var board = GamePlay.Instance!;
        board.SetCellsLocked([cell], release: false);
        Vector2 start = mHammerObj.PositionOn(button), target = mHammerObj.PositionAt(board.StagePointOf(place)) + HammerReach;
        (mHammerObj.Active, mHammerObj.Position, mHammerObj.Turn) = (true, start, 0);
        strike = new Sequence(this)
            .Append(mHammerObj.MoveTo(target, HammerFlight))
            .Append(mHammerObj.TurnTo(-40, .5f).Ease(Ease.OutBack)).Pause(HammerStrike - .6f)
            .Append(mHammerObj.TurnTo(45, .1f).Ease(Ease.InQuad)).Call(() => Strike(board, place, cell))
            .Append(mHammerObj.TurnTo(20, HammerStay - HammerStrike).Ease(Ease.OutBack))
            .Append(mHammerObj.MoveTo(start, HammerFlight)).Join(mHammerObj.TurnTo(0, HammerFlight));
        strike.Then(EndHammerStrike);
    }

    static void Strike(GamePlay board, Vector2 place, GridPoint cell)
    {
        board.SetCellsLocked([cell], release: true);
        board.HitCell(cell.x, cell.y);
        board.mContent.Burst("hammer-hit", place, seconds: 3);
        AudioManager.Instance.PlaySound("sound_UI_daoju_hammer");
        ShakeManager.Instance.Shake();
    }

    void EndHammerStrike()
    {
        strike?.Kill();
        (mHammerObj.Active, IsBlocked) = (false, false);
    }
}
