using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services;

/// <summary>How often a player is offered a video. Does not run yet: never.</summary>
public class AdsPlayManager
{
    public static AdsPlayManager Instance => RunningGame.Get<AdsPlayManager>();

    public virtual bool CanPlayAd(VideoPlacement placement) => false;
}
