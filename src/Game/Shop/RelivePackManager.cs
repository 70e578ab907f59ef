namespace Cubegrove.Game.Shop;

/// <summary>A pack for those who are about to lose. Does not run yet.</summary>
public sealed class RelivePackManager
{
    public static RelivePackManager Instance => RunningGame.Get<RelivePackManager>();

    public bool ShouldPop() => false;
    public void MarkPopped() { }
}
