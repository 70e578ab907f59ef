namespace Cubegrove.Game.Services;

/// <summary>Decides when an interstitial is due. Does not run yet: never.</summary>
public sealed class InsertScreenPlayManager
{
    public static InsertScreenPlayManager Instance => RunningGame.Get<InsertScreenPlayManager>();

    /// <summary>In this level. Who has watched one is left alone.</summary>
    public bool VideoWatched { get; set; }

    public void TryCount(InsertScreenTrigger trigger) { }
}

public enum InsertScreenTrigger { fail, victory, pause }
