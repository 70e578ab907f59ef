namespace Cubegrove.Game.Events;

sealed class DeepSeaSamples : Samples
{
    public DeepSeaSamples()
    {
        Window<DeepSeaWindow>(before: static () => Dive(won: 0));
        Window<DeepSeaWindow>(variant: "Found", before: static () => Dive(won: 3));
        Window<DeepSeaWindow>(variant: "Deep", before: static () => Dive(won: 16, seen: 14));
        Window<DeepSeaWindow>(variant: "Bottom", before: static () => Dive(won: 30, seen: 29));
        Window<DeepSeaGetPrizeWindow>(before: static () => Dive(won: 9));
        Window<DeepSeaStartWindow>(before: static () => SetFreeDives(1));
        Window<DeepSeaStartWindow>(variant: "Paid", before: static () => SetFreeDives(0));
        Window<DeepSeaRuleWindow>();
        Window<DeepSeaNoticeWindow>();
    }

    static void SetFreeDives(int count)
    {
        EventSamples.Unlock();
        RunningGame.Current.Store.Set("veko_KeyFreeCount_DeepSeaManager", count);
    }

    /// <summary>Starts a dive, whatever day it is.</summary>
    /// <param name="won">Levels won since its start.</param>
    /// <param name="seen">Steps that the player has seen the turtle reach.</param>
    static void Dive(int won, int seen = 0)
    {
        SetFreeDives(0);
        var sea = DeepSeaManager.Instance;
        sea.BeginNow(days: 3);
        for (var i = 0; i < won; i++) ((ILevelWonListener)sea).OnLevelWon(3);
        sea.ShownProgress = seen;
    }
}
