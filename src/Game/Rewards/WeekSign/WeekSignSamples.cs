namespace Cubegrove.Game.Rewards;

sealed class WeekSignSamples : Samples
{
    public WeekSignSamples()
    {
        Window<MonthSignWindow>(before: static () => Signed(3));
        Window<MonthSignWindow>(variant: "bought", before: static () =>
        {
            Signed(4);
            RunningGame.Current.Store.Set("zvq_KeyHasBuy_WeekSignManager", true);
        });
    }

    /// <summary>
    /// Begins a week in which the player has played on the given number of days, and has claimed the first two free gifts.
    /// </summary>
    static void Signed(int days)
    {
        EventGate.Open();
        WeekSignManager.Instance.BeginNow(days: 4);
        RunningGame.Current.Store.Set("zvq_KeyLastSignTime_WeekSignManager", Clock.Now);
        RunningGame.Current.Store.Set("zvq_KeySignProgress_WeekSignManager", days);
        RunningGame.Current.Store.Set("zvq_KeyGetPrize_Free_WeekSignManager", "1,1");
    }
}
