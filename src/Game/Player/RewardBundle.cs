namespace Cubegrove.Game.Player;

/// <summary>
/// Contents of a product, a prize or a gift. <see cref="PlayerDataManager.Grant"/> gives them to the player.
/// Boosters named preProp are chosen before a level: 1 rocket, 2 bomb, 3 colour ball.
/// Boosters named gameProp are used during a level: 1 hammer, 2 cross rocket, 3 ferris wheel.
/// </summary>
public sealed record RewardBundle
{
    /// <summary>Number of coins; negative if they were spent.</summary>
    public int gold;
    public int preProp1, preProp2, preProp3;
    public int gameProp1, gameProp2, gameProp3;
    public int livesBefore, livesAdded;
    /// <summary>Minutes of unlimited lives.</summary>
    public int infiniteMinutesBefore, infiniteMinutesAdded;
    /// <summary>Minutes in which the pre-level booster is free.</summary>
    public int preProp1Minutes, preProp2Minutes, preProp3Minutes;
    /// <summary>Minutes in which won levels count double for events.</summary>
    public int doubleMinutes;

    /// <summary>Combines two bundles, so that they can be granted in one step.</summary>
    public static RewardBundle operator +(RewardBundle one, RewardBundle other) => new()
    {
        gold = one.gold + other.gold,
        preProp1 = one.preProp1 + other.preProp1,
        preProp2 = one.preProp2 + other.preProp2,
        preProp3 = one.preProp3 + other.preProp3,
        gameProp1 = one.gameProp1 + other.gameProp1,
        gameProp2 = one.gameProp2 + other.gameProp2,
        gameProp3 = one.gameProp3 + other.gameProp3,
        livesAdded = one.livesAdded + other.livesAdded, infiniteMinutesAdded = one.infiniteMinutesAdded + other.infiniteMinutesAdded,
        preProp1Minutes = one.preProp1Minutes + other.preProp1Minutes,
        preProp2Minutes = one.preProp2Minutes + other.preProp2Minutes,
        preProp3Minutes = one.preProp3Minutes + other.preProp3Minutes,
        doubleMinutes = one.doubleMinutes + other.doubleMinutes,
    };
}
