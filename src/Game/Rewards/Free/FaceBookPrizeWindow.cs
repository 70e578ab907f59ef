using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Rewards;

/// <summary>Offers boosters for following the game's page. The device opens the page, and reports when the player has visited it.</summary>
public sealed partial class FaceBookPrizeWindow : WindowBase
{
    bool isFollowing;

    protected override void OnCreated() => mButtonOK.OnTap(() =>
    {
        isFollowing = true;
        NativeSdkBridge.FollowOnFacebook();
    });

    protected override void OnHidden() => isFollowing = false;

    /// <summary>Called when the device reports the visit, which can happen more than once.</summary>
    public void Claim()
    {
        if (!isFollowing) return;
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        LeaveWithItems(FaceBookPrizeManager.Instance.ClaimPrize().ToItems(GameUtils.FormatGiftTime), coinsBefore);
    }
}
