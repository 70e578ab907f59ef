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
    /// <summary>Minutes of unlimited lives.</summary>
    public int infiniteMinutesBefore, infiniteMinutesAdded;
    /// <summary>In which a pre-level booster costs nothing.</summary>
    public int preProp1Minutes, preProp2Minutes, preProp3Minutes;
    /// <summary>In which levels bring twice as much to events.</summary>
    public int doubleMinutes;

    /// <summary>Both together, to be given at once.</summary>
    public static RewardBundle operator +(RewardBundle one, RewardBundle other) => new()
    {
        gold = one.gold + other.gold,
        preProp1 = one.preProp1 + other.preProp1, preProp2 = one.preProp2 + other.preProp2, preProp3 = one.preProp3 + other.preProp3,
        gameProp1 = one.gameProp1 + other.gameProp1, gameProp2 = one.gameProp2 + other.gameProp2, gameProp3 = one.gameProp3 + other.gameProp3,
        livesAdded = one.livesAdded + other.livesAdded, infiniteMinutesAdded = one.infiniteMinutesAdded + other.infiniteMinutesAdded,
        preProp1Minutes = one.preProp1Minutes + other.preProp1Minutes, preProp2Minutes = one.preProp2Minutes + other.preProp2Minutes, preProp3Minutes = one.preProp3Minutes + other.preProp3Minutes,
        doubleMinutes = one.doubleMinutes + other.doubleMinutes,
    };
}
