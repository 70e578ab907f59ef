namespace Cubegrove.Game.Rankings;

/// <summary>Base of pictures of landscapes that show a ranking instead of a list. Each player has a place in the picture.</summary>
public abstract class RankingLandscape : Node
{
    /// <param name="isAwaited">True while an answer of the server may still arrive.</param>
    /// <param name="onPrize">Called when the prize of a place is tapped.</param>
    public abstract void Show(IStandings race, bool isAwaited, Action<Node, PlacePrize> onPrize);
}
