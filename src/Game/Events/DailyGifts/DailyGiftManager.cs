using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of holiday events with three closed presents each day. One is free; a video opens the other two. Their prizes are drawn when they
/// open, and usually differ from each other. Only <see cref="FatherDayGiftManager"/> is released: see <see cref="EventGate"/>.
/// </summary>
public abstract class DailyGiftManager(string name, string openedKey, ItemChangeReason reason, EventDate[] days)
    : DatedEventManager($"zvq_KeyIsValid_{name}", $"zvq_KeyEndTime_{name}", openedKey, days)
{
    /// <summary>Number of times a day that the player can claim prizes: once for the free present, once for both others together.</summary>
    const int ClaimsPerDay = 2;
    /// <summary>Number of attempts to draw a prize that the player hasn't got today. If all fail, he gets the same prize again.</summary>
    const int MaxDraws = 10;

    static readonly RewardBundle[] Prizes =
    [
        Goods.Of(coins: 15), Goods.Of(coins: 20), Goods.Of(coins: 25),
        Goods.Of(rockets: 1), Goods.Of(bombs: 1), Goods.Of(colourBalls: 1),
        Goods.Of(hammers: 1), Goods.Of(crossRockets: 1), Goods.Of(ferrisWheels: 1),
        Goods.Of(lifeMinutes: 15),
    ];

    readonly SavedCount claimCount = new($"zvq_KeyGetPrizeCount_{name}");
    /// <summary>Indices of the prizes that were drawn today.</summary>
    readonly SavedSet<int> drawnPrizes = new($"zvq_KeyHasGetPrizeIndex_{name}");
    readonly Saved<DateTime> startTime = new($"zvq_KeyStartTime_{name}");

    protected override int FirstLevel => EventGate.UnlockLevel;

    /// <summary>Does nothing, because <see cref="Begin"/> clears the prizes of the last day.</summary>
    protected override void Reset() { }

    public override void Begin(Period period)
    {
        base.Begin(period);
        (claimCount.Value, startTime.Value) = (0, Now);
        drawnPrizes.Clear();
    }

    protected bool HasFreePresent => claimCount == 0;
    protected DateTime StartTime => startTime;

    /// <summary>
    /// Draws prizes and gives them to the player. The first call of a day opens the free present, the second call both others.
    /// </summary>
    public IReadOnlyList<RewardBundle> ClaimPrizes()
    {
        if (!IsUnlocked || !IsValid) return [];
        RewardBundle[] drawn = [.. Enumerable.Range(0, claimCount + 1).Select(_ => Draw())];
        foreach (var prize in drawn) Give(prize, reason);
        claimCount.Value++;
        if (claimCount == ClaimsPerDay) End();
        return drawn;
    }

    RewardBundle Draw()
    {
        var draws = 0;
        int number;
        do number = Dice.Game.Below(Prizes.Length);
        while (!drawnPrizes.Add(number) && ++draws < MaxDraws);
        return Prizes[number];
    }
}
