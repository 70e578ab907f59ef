namespace Cubegrove.Game.Rankings;

/// <summary>Base of landscapes that are shown instead of a list, and in which each player of the ranking has a place.</summary>
public abstract class RankingCountry : Node
{
    /// <param name="isAwaited">True while an answer of the server may still arrive.</param>
    /// <param name="onPrize">Called when the prize of a place is tapped.</param>
    public abstract void Show(IStandings race, bool isAwaited, Action<Node, PlacePrize> onPrize);
}
