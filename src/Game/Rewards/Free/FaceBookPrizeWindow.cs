using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>Boosters for those who follow the game's page. The device opens it, and says when the player was there.</summary>
public sealed partial class FaceBookPrizeWindow : WindowBase
{
    bool isFollowing;

    protected override void OnCreated() => mButtonOK.OnTap(() =>
    {
        isFollowing = true;
        NativeSdkBridge.FollowOnFacebook();
    });

    protected override void OnHidden() => isFollowing = false;

    /// <summary>The device says it, perhaps more than once.</summary>
    public void Claim()
    {
        if (!isFollowing) return;
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        LeaveWithItems(FaceBookPrizeManager.Instance.ClaimPrize().ToItems(GameUtils.FormatGiftTime), coinsBefore);
    }
}
