namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that count the adverts shown to the player.</summary>
public interface IAdvertListener
{
    /// <summary>Called when the player has watched a rewarded video to its end.</summary>
    /// <param name="network">The advertising company, or an empty text if unknown.</param>
    void OnVideoWatched(string network) { }
    void OnInterstitialShown() { }
}
