using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>The player's coins, lives, boosters and purchases. Each field is saved when it is set.</summary>
public sealed partial class PlayerInventory
{
    /// <summary>
    /// Total payments, in dollars, from which the player never sees adverts again.
    /// The lower limit applies to players who installed the game before the limit was raised.
    /// </summary>
    const float AdFreeFrom = 2.99f, AdFreeFromForOldPlayers = 1.5f;

    // boosters used during a level
    public readonly Shared<int> hammerNum =
        new("zvq_KeyHammerNum", "Prop1", 1) { Upload = NativeSdkBridge.SaveCloudGameProp1, UserProperty = "item_in_1" };
    public readonly Shared<int> crossRocketNum =
        new("zvq_KeyCrossRocketNum", "Prop2", 1) { Upload = NativeSdkBridge.SaveCloudGameProp2, UserProperty = "item_in_2" };
    public readonly Shared<int> ferrisWheelNum =
        new("zvq_KeyFerrisWheelNum", "Prop3", 1) { Upload = NativeSdkBridge.SaveCloudGameProp3, UserProperty = "item_in_3" };

    // boosters chosen before a level
    public readonly Shared<int> randomPosRocket =
        new("zvq_KeyRandomPosRocket", "PreProp1", 1) { Upload = NativeSdkBridge.SaveCloudRandomProp1, UserProperty = "item_pre_1" };
    public readonly Shared<int> randomPosBomb =
        new("zvq_KeyRandomPosBomb", "PreProp2", 1) { Upload = NativeSdkBridge.SaveCloudRandomProp2, UserProperty = "item_pre_2" };
    public readonly Shared<int> randomPosBall =
        new("zvq_KeyRandomPosBall", "PreProp3", 1) { Upload = NativeSdkBridge.SaveCloudRandomProp3, UserProperty = "item_pre_3" };

    // boosters of earlier versions, no longer used
    public readonly Saved<int> rocketVNum = new("zvq_KeyRocketVNum");
    public readonly Saved<int> rocketHNum = new("zvq_KeyRocketHNum");
    public readonly Saved<int> bombNum = new("zvq_KeyBombNum");

    /// <summary>Number of ordinary lives. Gifts can raise it above the maximum.</summary>
    public readonly Shared<int> live = new("zvq_KeyLive", "Life", 5);
    public readonly Shared<int> gold = new("zvq_KeyGold", "Coin", 100)
    {
        Upload = NativeSdkBridge.SaveCloudGoldCount, UserProperty = "current_gold", Changed = NotifyGoldListeners,
    };

    // payments
    readonly Saved<float> userTotalCash = new("zvq_KeyUserTotalCash");
    public readonly Saved<int> payCount = new("zvq_KeyPayCount_PlayerDataManager");
    public readonly Shared<bool> removeAds =
        new("zvq_KeyRemoveAds", "Remove_Ads") { Upload = flag => NativeSdkBridge.SaveCloudHasRemoveAds(flag ? 1 : 0) };
    public readonly Saved<bool> hasBuyFirstPackInShop = new("zvq_KeyHasBuyFirstPackInShop");
    public readonly Saved<bool> shopShowAllItem = new("zvq_KeyShopShowAllItem", true);

    public readonly Shared<bool> hasRate =
        new("zvq_KeyHasRate", "HasRating") { Upload = flag => NativeSdkBridge.SaveCloudHasRate(flag ? 1 : 0) };
    /// <summary>The level at which the player is asked for a rating.</summary>
    public readonly Saved<int> rateTipLevel =
        new("zvq_KeyRateTipLevel", GameConfigTypeManager.Instance.GetAbLevelSettings().RatingPromptLevel);

    /// <summary>
    /// Index of the last gold level whose chest was opened.
    /// If a server's copy has a higher level, the chests up to that level count as opened.
    /// </summary>
    public readonly Shared<int> hasGetProgressPrize =
        new("zvq_KeyHasGetProgressPrize", "CurLevel") { FromCopy = level => ProgressManager.Sanitize(level) + 1 };
    /// <summary>Stars collected for the star chest.</summary>
    public readonly Shared<int> collectStarNum = new("zvq_KeyCollectStarNum", "CollectStars");

    /// <summary>Number of boosters of this kind; 0 if the kind isn't a booster.</summary>
    public int CountOf(PrizeKind booster) => Find(booster) ?? 0;

    /// <summary>Raises the number of boosters to <paramref name="count"/>, if it is lower.</summary>
    public void FillUp(PrizeKind booster, int count)
    {
        if (Find(booster) is { } field) field.Value = Math.Max(field, count);
    }

    Shared<int>? Find(PrizeKind booster) => booster switch
    {
        PrizeKind.prop_RandomPosRocket => randomPosRocket,
        PrizeKind.prop_RandomPosBomb => randomPosBomb,
        PrizeKind.prop_RandomPosBall => randomPosBall,
        PrizeKind.prop_hammer => hammerNum,
        PrizeKind.prop_rocket_cross => crossRocketNum,
        PrizeKind.prop_ferrisWheel => ferrisWheelNum,
        _ => null,
    };

    public void SetGameProp1(int count) => hammerNum.Value = count;
    public void SetGameProp2(int count) => crossRocketNum.Value = count;
    public void SetGameProp3(int count) => ferrisWheelNum.Value = count;
    public void SetPreProp1(int count) => randomPosRocket.Value = count;
    public void SetPreProp2(int count) => randomPosBomb.Value = count;
    public void SetPreProp3(int count) => randomPosBall.Value = count;
    public void SetGold(int count) => gold.Value = count;
    public void SetRemoveAds(bool flag) => removeAds.Value = flag;
    public void SetHasRated(bool flag) => hasRate.Value = flag;

    public bool IsAdsRemoved() => removeAds;

    public float GetUserTotalCash() => userTotalCash;

    /// <summary>Sets the player's total payments, and removes adverts for good if they are high enough.</summary>
    public void SetUserTotalCash(float cash)
    {
        userTotalCash.Value = cash;
        if (EndsAdverts(payment: 0)) SetRemoveAds(true);
    }

    /// <summary>True if the total payments, together with a further payment, are high enough to remove adverts for good.</summary>
    public bool EndsAdverts(float payment) =>
        userTotalCash + payment >= (AppOpenCountManager.Instance.IsNewPlayer() ? AdFreeFrom : AdFreeFromForOldPlayers);

    static void NotifyGoldListeners(int before, int after) =>
        Managers.Notify<IGoldListener>(manager => manager.OnGoldChanged(after - before));
}
