namespace Cubegrove.Game.App;

/// <summary>Marks windows that hide the coin counter. Coins won in them do not fly to it.</summary>
public interface IHidesCoins;
