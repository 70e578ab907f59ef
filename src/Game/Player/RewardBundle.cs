namespace Cubegrove.Game.Player;

/// <summary>
/// What a product, a prize or a gift consists of. It only says so: <see cref="PlayerDataManager.Grant"/> gives it to the player.
/// A pre-level booster is chosen before a level: 1 rocket, 2 bomb, 3 colour ball. One for the level is used in it: 1 hammer, 2 cross rocket, 3 ferris wheel.
/// </summary>
public sealed record RewardBundle
{
    /// <summary>Below 0 for what was spent.</summary>
    public int gold;
    public int preProp1, preProp2, preProp3;
    public int gameProp1, gameProp2, gameProp3;
    public int livesBefore, livesAdded;
    /// <summary>Of unlimited lives.</summary>
    public int infiniteMinutesBefore, infiniteMinutesAdded;
    /// <summary>In which a pre-level booster costs nothing.</summary>
    public int preProp1Minutes, preProp2Minutes, preProp3Minutes;
}
