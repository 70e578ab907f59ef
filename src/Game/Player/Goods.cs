namespace Cubegrove.Game.Player;

/// <summary>Creates reward bundles, and converts them to the forms in which windows show them.</summary>
public static class Goods
{
    public static RewardBundle Of(
        int coins = 0, int rockets = 0, int bombs = 0, int colourBalls = 0, int hammers = 0, int crossRockets = 0, int ferrisWheels = 0,
        int lives = 0, int lifeMinutes = 0,
        int rocketMinutes = 0, int bombMinutes = 0, int colourBallMinutes = 0, int doubleMinutes = 0) => new()
    {
        gold = coins,
        preProp1 = rockets, preProp2 = bombs, preProp3 = colourBalls,
        gameProp1 = hammers, gameProp2 = crossRockets, gameProp3 = ferrisWheels,
        livesAdded = lives, infiniteMinutesAdded = lifeMinutes,
        preProp1Minutes = rocketMinutes, preProp2Minutes = bombMinutes, preProp3Minutes = colourBallMinutes,
        doubleMinutes = doubleMinutes,
    };

    /// <summary>Creates a bundle with the same number of each of the six boosters.</summary>
    public static RewardBundle OfEach(int boosters, int coins = 0, int lives = 0, int lifeMinutes = 0) =>
        Of(coins, boosters, boosters, boosters, boosters, boosters, boosters, lives, lifeMinutes);

    /// <summary>
    /// Creates a bundle of one kind of item. Unlimited lives are counted in minutes. A kind that can't be granted gives an empty bundle.
    /// </summary>
    public static RewardBundle Of(PrizeKind kind, int count) => kind switch
    {
        PrizeKind.gold => Of(coins: count),
        PrizeKind.live => new() { livesAdded = count },
        PrizeKind.live_Infinite => Of(lifeMinutes: count),
        PrizeKind.prop_RandomPosRocket => Of(rockets: count),
        PrizeKind.prop_RandomPosBomb => Of(bombs: count),
        PrizeKind.prop_RandomPosBall => Of(colourBalls: count),
        PrizeKind.prop_hammer => Of(hammers: count),
        PrizeKind.prop_rocket_cross => Of(crossRockets: count),
        PrizeKind.prop_ferrisWheel => Of(ferrisWheels: count),
        _ => new(),
    };

    public static string PictureOf(PrizeKind kind) => kind switch
    {
        PrizeKind.gold => "zvq_shopItem_Coin",
        PrizeKind.live => "zvq_heart",
        PrizeKind.live_Infinite => "zvq_heart_Infinite",
        PrizeKind.anniversary_2022_double => "zvq_shopItem_Double",
        _ => GameUtils.GetBoosterSpriteName(kind),
    };

    /// <summary>Converts a bundle for the reward pop-up.</summary>
    /// <param name="lifeTime">Formats the minutes of unlimited lives. By default, they are shown like all other times: "30m".</param>
    public static IReadOnlyList<PrizeShowItem> ToItems(this RewardBundle goods, Func<int, string>? lifeTime = null)
    {
        return [.. Contents(goods).Select(Show)];

        PrizeShowItem Show((PrizeKind Kind, int Count, bool IsTime) item)
        {
            var (kind, count, isTime) = item;
            if (!isTime) return new(0, kind, count, PictureOf(kind), $"{new Amount(count)}");

            var time = kind == PrizeKind.live_Infinite && lifeTime != null ? lifeTime(count) : $"{count}m";
            return new(0, kind, count, PictureOf(kind), time) { Label = time };              // without a label, "×30m" would be shown
        }
    }

    /// <summary>Converts a bundle to pictures with short texts, such as "2h" or "×3". Unlimited lives come first.</summary>
    public static IEnumerable<Prize> ToPrizes(this RewardBundle goods) =>
        from item in Contents(goods)
        let isLives = item.Kind == PrizeKind.live_Infinite
        orderby isLives descending
        let text = isLives ? GameUtils.FormatMinutes(item.Count)
            : item.IsTime ? GameUtils.FormatBoosterMinutes(item.Count)
            : $"×{new Amount(item.Count)}"
        select new Prize(PictureOf(item.Kind), text);

    /// <summary>Like <see cref="ToPrizes"/>, but with coins first, and with all times in minutes: "∞60m".</summary>
    /// <param name="timeMark">Stands before all times. Bubbles show ∞ as a sign beside the picture.</param>
    public static IEnumerable<Prize> ToPrizesCoinsFirst(this RewardBundle goods, string timeMark = "∞") =>
        from item in Contents(goods)
        select new Prize(PictureOf(item.Kind), item.IsTime ? $"{timeMark}{item.Count}m" : $"×{new Amount(item.Count)}");

    /// <summary>Converts a bundle that holds a single kind of item. Times are shown in minutes: "60m", "×3".</summary>
    public static Prize ToPrize(this RewardBundle goods)
    {
        var (kind, count, isTime) = Contents(goods).First();
        return new(PictureOf(kind), isTime ? $"{count}m" : $"×{new Amount(count)}");
    }

    /// <summary>Lists the contents of a bundle. A count is in minutes if IsTime is true.</summary>
    static IEnumerable<(PrizeKind Kind, int Count, bool IsTime)> Contents(RewardBundle goods) => new[]
    {
        (PrizeKind.gold, goods.gold, false),
        (PrizeKind.prop_RandomPosRocket, goods.preProp1, false),
        (PrizeKind.prop_RandomPosBomb, goods.preProp2, false),
        (PrizeKind.prop_RandomPosBall, goods.preProp3, false),
        (PrizeKind.prop_hammer, goods.gameProp1, false),
        (PrizeKind.prop_rocket_cross, goods.gameProp2, false),
        (PrizeKind.prop_ferrisWheel, goods.gameProp3, false),
        (PrizeKind.live, goods.livesAdded, false),
        (PrizeKind.live_Infinite, goods.infiniteMinutesAdded, true),
        (PrizeKind.prop_RandomPosRocket, goods.preProp1Minutes, true),
        (PrizeKind.prop_RandomPosBomb, goods.preProp2Minutes, true),
        (PrizeKind.prop_RandomPosBall, goods.preProp3Minutes, true),
        (PrizeKind.anniversary_2022_double, goods.doubleMinutes, true),
    }.Where(static item => item.Item2 > 0);
}
