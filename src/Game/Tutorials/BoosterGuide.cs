using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Tutorials;

/// <summary>Guide for the hammer, which hits one cell.</summary>
public sealed class GuideWindow_Hammer() : BoosterGuide(PrizeKind.prop_hammer, "guide_Hammer_ball", new(50, 84), inGroupB: new(50, 51));

/// <summary>Guide for the cross rocket, which clears a row and a column.</summary>
public sealed class GuideWindow_CrossRocket()
    : BoosterGuide(PrizeKind.prop_rocket_cross, "guide_CrossRocket", new(50, 86), inGroupB: new(50, 50));

/// <summary>
/// Guide for the ferris wheel, which removes all cubes of one colour. If the planned cell can't be tapped, the guide uses a random cube.
/// </summary>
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

/// <summary>
/// Guide for a new booster: the player selects it and uses it once for free. Shown at each attempt, until the level is won.
/// </summary>
/// <param name="place">Cell on which the player should use the booster.</param>
/// <param name="inGroupB">The same cell for players in test group B, who play other levels.</param>
public abstract class BoosterGuide(PrizeKind booster, string says, GridPoint place, GridPoint inGroupB) : GuideWindow
{
    protected override IEnumerator<Wait> Script()
    {
        if (Display is not { } display) yield break;
        PlayerDataManager.Instance.inventory.FillUp(booster, 1);
        yield return AskToPress(says, display.FindButton(booster));
        yield return AskToTap(null, () => FindCells(GameConfigTypeManager.Instance.GetGroupName() == "B" ? inGroupB : place));
    }

    protected virtual IEnumerable<GridPoint> FindCells(GridPoint place) => [place];
}
