namespace Cubegrove.Game.App;

/// <summary>Marks windows that cover the coin counter of the scene. Coins won in them don't fly to it.</summary>
public interface IHidesCoins;
