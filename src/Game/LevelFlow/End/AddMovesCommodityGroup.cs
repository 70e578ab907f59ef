using Cubegrove.Game.Events;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>What else helps those who are out of moves: the golden pass, while there is one to buy.</summary>
public sealed class AddMovesCommodityGroup : Element
{
    public AddMovesCommodityGroup() => Fill(new MainGroup_PassElement());

    public void Refresh() => Active = PassManager.Instance.CanSellPass;
}
