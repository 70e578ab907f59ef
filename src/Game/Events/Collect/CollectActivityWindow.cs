using Cubegrove.Game.Rankings;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Window of the September bell contests. Flowers on a meadow open as the player collects bells.</summary>
public sealed class CollectActivityWindow : ContestWindow
{
    public CollectActivityWindow() : base(
        "CollectFlowers", "CollectFlowersDesc", CollectActivityManager.Instance,
        new Harvest("collect/meadow", "collect/bud", "collect/flower-0", "collect/flower-1", "collect/flower-2")) =>
        mHeader.Add(new FatherDayPackButton().At(Left, over: 0));

    protected override string[] Rules => ["CollectFlowers_Rule_1", "CollectFlowers_Rule_2", "ActivityRules_3", "ActivityRules_4"];
}
