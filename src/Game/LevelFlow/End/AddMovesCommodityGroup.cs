namespace Cubegrove.Game.LevelFlow;

/// <summary>What else helps those who are out of moves: the golden pass, while there is one to buy.</summary>
public sealed class AddMovesCommodityGroup : Element
{
    Node? mTravelPass_Obj;

    public void Refresh()
    {
        var pass = Managers.All<ISellsPass>().FirstOrDefault(static manager => manager.CanSellPass);
        if (pass != null && mTravelPass_Obj == null) Fill(mTravelPass_Obj = pass.MakeOffer());
        Active = pass != null;
    }
}

/// <summary>A season pass whose golden half can be bought.</summary>
public interface ISellsPass
{
    bool CanSellPass { get; }
    /// <summary>A card with a button that leads to it.</summary>
    Node MakeOffer();
}
