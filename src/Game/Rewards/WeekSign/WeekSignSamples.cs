namespace Cubegrove.Game.Rewards;

sealed class WeekSignSamples : Samples
{
    public WeekSignSamples()
    {
        Window<MonthSignWindow>(before: static () => Signed(3));
        Window<MonthSignWindow>(look: "bought", before: static () =>
        {
            Signed(4);
            RunningGame.Current.Store.Set("zvq_KeyHasBuy_WeekSignManager", true);
        });
    }

    /// <summary>So many days of a week that runs; two of its gifts were taken.</summary>
    static void Signed(int days)
    {
        EventGate.Open();
        WeekSignManager.Instance.BeginNow(days: 4);
        RunningGame.Current.Store.Set("zvq_KeyLastSignTime_WeekSignManager", Clock.Now);
        RunningGame.Current.Store.Set("zvq_KeySignProgress_WeekSignManager", days);
        RunningGame.Current.Store.Set("zvq_KeyGetPrize_Free_WeekSignManager", "1,1");
    }
}
