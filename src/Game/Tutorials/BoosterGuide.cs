using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Tutorials;

public sealed class GuideWindow_Hammer() : BoosterGuide(PrizeKind.prop_hammer, "guide_Hammer_ball", new(50, 84), inGroupB: new(50, 51));
public sealed class GuideWindow_CrossRocket()
    : BoosterGuide(PrizeKind.prop_rocket_cross, "guide_CrossRocket", new(50, 86), inGroupB: new(50, 50));

/// <summary>Used on a cube, whose colour the booster removes. A random cube is taken if the planned cell holds none.</summary>
public sealed class GuideWindow_FerrisWheel()
    : BoosterGuide(PrizeKind.prop_ferrisWheel, "guide_FerrisWheel", new(50, 85), inGroupB: new(50, 46))
{
    GridPoint? otherCube;

    protected override IEnumerable<GridPoint> FindCells(GridPoint place)
    {
        if (Board is not { } board || board.CanTap(place)) return [place];
        if (otherCube is { } known && board.CanTap(known)) return [known];
        var cubes = board.FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered: false, includeChained: false);
        if (cubes.Count == 0) return [];
        otherCube = cubes[Dice.Game.Below(cubes.Count)].Place;
        return [otherCube.Value];
    }
}

/// <summary>Guide for a new booster, which the player uses for free. Shown at each attempt until the level is won.</summary>
/// <param name="place">Cell of the level on which the booster is used.</param>
/// <param name="inGroupB">The same for players in test group B, who have other levels.</param>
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
