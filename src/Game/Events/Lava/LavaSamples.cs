namespace Cubegrove.Game.Events;

sealed class LavaSamples : Samples
{
    public LavaSamples()
    {
        Window<LavaActivityStartWindow>(before: static () => Open());
        Window<LavaActivityStartWindow>(variant: "Cooling", before: static () => Play(won: 2, isLost: true, isSeen: true));
        Window<LavaStartedWindow>(before: static () => Play(won: 0));
        Window<LavaActivityWindow>(before: static () => Play(won: 0));
        Window<LavaActivityWindow>(variant: "Guide", before: static () => Play(won: 0, knowsGuide: false));
        Window<LavaActivityWindow>(variant: "Won", before: static () => Play(won: 1));
        Window<LavaActivityWindow>(variant: "Later", before: static () => Play(won: 4));
        Window<LavaActivityWindow>(variant: "Lost", before: static () => Play(won: 2, isLost: true));
        Window<LavaActivityWindow>(variant: "Across", before: static () => Play(won: 7));
        Window<LavaCompleteWindow>(before: static () => Play(won: 7));
        Window<LavaActivityDetailWindow>(before: static () => Play(won: 0));
    }

    /// <summary>Starts the event now, whatever day it is.</summary>
    static LavaActivityManager Open()
    {
        EventSamples.Unlock();
        LavaActivityManager.Instance.Begin(new(Clock.Now.AddDays(-1), Clock.Now.AddHours(7)));
        return LavaActivityManager.Instance;
    }

    /// <summary>
    /// Plays a run. Its last level hasn't been shown in the event's window yet, unless <paramref name="isSeen"/> is true.
    /// </summary>
    static void Play(int won, bool isLost = false, bool isSeen = false, bool knowsGuide = true)
    {
        var lava = Open();
        if (knowsGuide) lava.TryBeginGuide();
        lava.StartRun();
        for (var i = 0; i < won; i++)
        {
            lava.ShownProgress = lava.Progress;
            ((ILevelWonListener)lava).OnLevelWon(3);
        }
        if (!isLost) return;
        lava.ShownProgress = lava.Progress;
        ((ILevelLostListener)lava).OnLevelLost();
        if (isSeen) lava.ApplyFailure();
    }
}
