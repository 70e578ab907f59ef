namespace Cubegrove.Game.App;

/// <summary>A window over which no counter of coins can be seen: what is won in it doesn't fly to one.</summary>
public interface ICoversCoins;
