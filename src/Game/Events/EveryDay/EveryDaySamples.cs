using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class EveryDaySamples : Samples
{
    static EveryDayActivityManager Activity => EveryDayActivityManager.Instance;

    public EveryDaySamples()
    {
        Window<EveryDayActivityWindow>(before: static () => Begin(DayOfWeek.Friday, wins: 3));
        foreach (var task in EveryDayActivityTask.All)
            Window<EveryDayActivityWindow>(variant: $"{task.Weekday}", before: () => Begin(task.Weekday, wins: 0));
        Window<EveryDayActivityWindow>(variant: "Prize", before: static () => Begin(DayOfWeek.Friday, wins: 4, claims: false));
        Window<EveryDayActivityWindow>(
            static window => window.OfferBonus(Goods.Of(rockets: 2)), "Double", static () => Begin(DayOfWeek.Friday, wins: 4));
    }

    /// <summary>Starts the task of a weekday.</summary>
    /// <param name="wins">Levels that are won with three stars.</param>
    /// <param name="claims">Whether the prizes are claimed.</param>
    public static void Begin(DayOfWeek weekday, int wins, bool claims = true)
    {
        EventSamples.Unlock();
        var sunday = Clock.Now.Date.AddDays(-(int)Clock.Now.DayOfWeek);
        Activity.Begin(new(sunday.AddDays((int)weekday), Clock.Now.AddHours(7)));
        for (var i = 0; i < wins; i++) ((ILevelWonListener)Activity).OnLevelWon(3);
        if (claims) Activity.ClaimPrize();
    }
}
