using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class TrailSamples : Samples
{
    const int Start = 60;

    public TrailSamples()
    {
        Window<MotherDayPushLvWindow>(before: static () => Begin(MotherDayPushLvManager.Instance, levels: 20, taken: 3));
        Window<MotherDayPushLvWindow>(variant: "Prize", before: static () => Begin(MotherDayPushLvManager.Instance, levels: 52, taken: 8));
        Window<MotherDayPushLvWindow>(
            static window => window.OfferBonus(Goods.OfEach(2, lives: 5)), "Video",
            static () => Begin(MotherDayPushLvManager.Instance, levels: 46, taken: 8));
        Window<MotherDayPushLvNoticeWindow>();
        Window<EasterPushLvWindow>(before: static () => Begin(EasterPushLvManager.Instance, levels: 32, taken: 1));
        Scene("PumpkinTrail", static level => Rivals.ShowMap(Math.Max(level, 60), LevelToken.cupRace, count: 0, static () =>
            Begin(MotherDayPushLvManager.Instance, levels: 4, taken: 0)));
    }

    static void Begin(TrailManager trail, int levels, int taken)
    {
        EventGate.Open();
        EventSamples.Unlock();
        Reach(Start);
        trail.BeginNow(days: 9);
        Reach(Start + levels);
        for (var i = 0; i < taken; i++) trail.ClaimPrize();
    }

    static void Reach(int level)
    {
        foreach (var one in ProgressManager.Instance.levels) one.stars = one.index < level ? 3 : 0;
        ProgressManager.Instance.UpdateCurrentLevel();
    }
}
