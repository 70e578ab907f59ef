namespace Cubegrove.Game.Events;

sealed class LavaSamples : Samples
{
    public LavaSamples()
    {
        Window<LavaActivityStartWindow>(before: static () => Begin());
        Window<LavaActivityStartWindow>(variant: "Wait", before: static () => Play(won: 2, isLost: true, isSeen: true));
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

    /// <summary>Unlocks the event and starts it. The player can then begin a run.</summary>
    static LavaActivityManager Begin()
    {
        EventSamples.Unlock();
        LavaActivityManager.Instance.Begin(new(Clock.Now.AddDays(-1), Clock.Now.AddHours(7)));
        return LavaActivityManager.Instance;
    }

    /// <summary>Plays a run. The event's window hasn't shown the last level yet.</summary>
    /// <param name="isLost">True to lose a level after the won ones.</param>
    /// <param name="isSeen">True if the window has already shown the lost level, so that the player has to wait for the next run.</param>
    static void Play(int won, bool isLost = false, bool isSeen = false, bool knowsGuide = true)
    {
        var lava = Begin();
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
