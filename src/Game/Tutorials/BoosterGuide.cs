using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Tutorials;

public sealed class GuideWindow_Hammer() : BoosterGuide(PrizeKind.prop_hammer, "guide_Hammer_ball", new(50, 84), inGroupB: new(50, 51));
public sealed class GuideWindow_CrossRocket() : BoosterGuide(PrizeKind.prop_rocket_cross, "guide_CrossRocket", new(50, 86), inGroupB: new(50, 50));

/// <summary>It takes a colour, so it needs a cube: if there is none where it should be, any other will do.</summary>
public sealed class GuideWindow_FerrisWheel() : BoosterGuide(PrizeKind.prop_ferrisWheel, "guide_FerrisWheel", new(50, 85), inGroupB: new(50, 46))
{
    GridPoint? other;

    protected override IEnumerable<GridPoint> FindCells(GridPoint place)
    {
        if (Board is not { } board || board.CanTap(place)) return [place];
        if (other is { } known && board.CanTap(known)) return [known];
        var cubes = board.FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered: false, includeChained: false);
        if (cubes.Count == 0) return [];
        other = cubes[Dice.Game.Below(cubes.Count)].Place;
        return [other.Value];
    }
}

/// <summary>A booster is new: the player takes it in hand and uses it, for nothing. It comes at each try until the level is won.</summary>
/// <param name="place">The level has a cube there to try it on.</param>
public abstract class BoosterGuide(PrizeKind booster, string says, GridPoint place, GridPoint inGroupB) : GuideWindow
{
    protected override IEnumerator<Wait> Script()
    {
        if (Display is not { } display) yield break;
        PlayerDataManager.Instance.inventory.FillUp(booster, 1);
        PropElement.mCurCanUseProp = booster;
        yield return Take(says, display.FindButton(booster));
        PropElement.mCurCanUseProp = PrizeKind.none;
        yield return Try(null, () => FindCells(GameConfigTypeManager.Instance.GetGroupName() == "B" ? inGroupB : place));
    }

    protected virtual IEnumerable<GridPoint> FindCells(GridPoint place) => [place];

    protected override void Restore()
    {
        base.Restore();
        PropElement.mCurCanUseProp = PrizeKind.autoMax;
    }
}
