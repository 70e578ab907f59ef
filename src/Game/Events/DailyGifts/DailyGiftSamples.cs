namespace Cubegrove.Game.Events;

sealed class DailyGiftSamples : Samples
{
    public DailyGiftSamples()
    {
        Window<FatherDayGiftWindow>(before: static () => Begin(FatherDayGiftManager.Instance));
        Window<MotherDayGiftWindow>(before: static () => Begin(RunningGame.Get<MotherDayGiftManager>()));
        Window<ThanksgivingGiftWindow>(before: static () => Begin(RunningGame.Get<ThanksgivingGiftManager>()));
        Window<EasterEggWindow>(before: static () => Begin(RunningGame.Get<EasterEggManager>()));
    }

    static void Begin(DailyGiftManager gifts)
    {
        EventGate.Open();
        EventSamples.Unlock();
        gifts.BeginNow(hours: 9);
    }
}
