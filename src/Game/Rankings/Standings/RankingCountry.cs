namespace Cubegrove.Game.Rankings;

/// <summary>Base of countries in which everybody of a ranking has a place. They take the place of its list.</summary>
public abstract class RankingCountry : Node
{
    /// <param name="isAwaited">There may be an answer still.</param>
    /// <param name="onPrize">The prize of a place was tapped.</param>
    public abstract void Show(IStandings race, bool isAwaited, Action<Node, PlacePrize> onPrize);
}
