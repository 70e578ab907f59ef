using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

sealed class AnniversarySamples : Samples
{
    static AnniversaryManager Christmas => Anniversary2022Manager.Instance;
    static AnniversaryManager NewYear => Anniversary2022NewYear2023Manager.Instance;

    public AnniversarySamples()
    {
        Window<Anniversary2022Window>(before: static () => Begin(Christmas, stage: 0, collected: 35));
        Window<Anniversary2022Window>(variant: "Prize", before: static () => Begin(Christmas, stage: 2, collected: 84));
        Window<Anniversary2022Window>(variant: "Done", before: static () => Begin(Christmas, AnniversaryStage.All.Count, collected: 0));
        Window<Anniversary2022Window_NewYear_2023>(before: static () => Begin(NewYear, stage: 8, collected: 412));
        Window<Anniversary2022DetailWindow>();
        Scene(nameof(MainAnniversary2022Widget), static _ =>
        {
            Begin(Christmas, stage: 1, collected: 44);
            RunningGame.Current.Screen.Add(new MainAnniversary2022Widget());
        });
        Scene(nameof(MainAnniversary2022Widget_NewYear_2023), static _ =>
        {
            Begin(NewYear, stage: 4, collected: 12);
            RunningGame.Current.Screen.Add(new MainAnniversary2022Widget_NewYear_2023());
        });
        Window<Anniversary2022DetailWindow_NewYear_2023>();
    }

    /// <summary>Prepares the window of a won level that has brought cubes for the Christmas party. They count twice.</summary>
    /// <param name="prepareLevel">Prepares the won level.</param>
    internal static void Collect(int cubes, Action prepareLevel)
    {
        Begin(Christmas, stage: 3, collected: 0);
        prepareLevel();
        for (var i = 0; i < cubes; i++) ((IBoardListener)Christmas).OnCleared(EItemType.cube, EColorType.blue, 0, 0);
    }

    static void Begin(AnniversaryManager party, int stage, int collected)
    {
        EventGate.Open();
        EventSamples.Unlock();
        party.BeginNow(days: 5);
        var (store, name) = (RunningGame.Current.Store, party == Christmas ? "Anniversary2022Manager" : "Anniversary2022_NewYear_2023");
        store.Set($"veko_KeyCurStage_{name}", stage);
        store.Set($"veko_KeyProgressInCurStage_{name}", collected);
        if (stage > 2) store.Set($"zvq_KeyDoubleEndTime_{name}", Clock.Now.AddMinutes(24));
    }
}
