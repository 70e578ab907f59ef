using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>What is in a pack beside its coins, in a hollow.</summary>
public sealed class PackContents : Element
{
    readonly Grid things;

    public PackContents(int perLine = 7)
    {
        things = Grid(perLine);
        if (perLine > 5) things.Gap = 2;
        Fill(Well(things));
    }

    public void Show(RewardBundle goods)
    {
        things.Clear();
        foreach (var prize in (goods with { gold = 0 }).ToPrizes()) things.Add(Item(prize.Picture, prize.Count));
    }
}
