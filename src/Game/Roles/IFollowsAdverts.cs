namespace Cubegrove.Game.Roles;

/// <summary>Counts the adverts that a player has seen.</summary>
public interface IFollowsAdverts
{
    /// <summary>A video was watched to its end, which is what players get something for.</summary>
    /// <param name="network">The company that has shown it, if that is known.</param>
    void OnVideoWatched(string network) { }
    void OnInterstitialShown() { }
}
