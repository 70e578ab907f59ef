using Cubegrove.Game.Events;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Offers the golden pass to players who have run out of moves, as long as the pass is for sale.</summary>
public sealed class AddMovesCommodityGroup : Element
{
    public AddMovesCommodityGroup() => Fill(new MainGroup_PassElement());

    public void Refresh() => Active = PassManager.Instance.CanSellPass;
}
