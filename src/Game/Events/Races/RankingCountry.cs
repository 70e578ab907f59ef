namespace Cubegrove.Game.Events;

/// <summary>Base of countries in which everybody of a ranking has a place. They take the place of its list.</summary>
public abstract class RankingCountry : Node
{
    /// <param name="onPrize">The prize of a place was tapped.</param>
    public abstract void Show(IStandings race, Action<Node, PlacePrize> onPrize);
}
