namespace Cubegrove.Game.Roles;

/// <summary>Counts the adverts that a player has seen.</summary>
public interface IFollowsAdverts
{
    /// <summary>To its end, so that it pays.</summary>
    /// <param name="network">Who has brought it; often nobody knows.</param>
    void OnVideoWatched(string network) { }
    void OnInterstitialShown() { }
}
