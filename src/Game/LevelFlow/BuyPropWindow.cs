using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Sells three boosters of one kind for coins.</summary>
public sealed partial class BuyPropWindow : WindowBase, IPurchaseWindow
{
    static readonly BuyPropOffer[] Offers =
    [
        new(PrizeKind.prop_hammer, "Hammer", "HammerDesc", 200, "2_hammergame_item_iap_pay", null, "G1"),
        new(PrizeKind.prop_RandomPosRocket, "Missile", "MissileDesc", 100, "2_hsxfail_item_iap_pay", "L1", "G5"),
        new(PrizeKind.prop_RandomPosBomb, "Bomb", "BombDesc", 150, "2_bombfail_item_iap_pay", "L2", "G6"),
        new(PrizeKind.prop_RandomPosBall, "RainbowBall", "RainbowBallDesc", 200, "2_samefail_item_iap_pay", "L3", "G7"),
        new(PrizeKind.prop_rocket_cross, "CrossRemove", "CrossRocketDesc", 250, "2_crossgame_item_iap_pay", null, "G2"),
        new(PrizeKind.prop_ferrisWheel, "Lollipop", "FerrisWheelDesc", 300, "2_samegame_item_iap_pay", null, "G3"),
    ];

    BuyPropOffer? offer;
    Action<PrizeKind>? onResult;

    protected override void OnCreated() => mButtonBuy.OnTap(OnBuyClicked);

    /// <summary>Offers a kind of booster. Closes at once if the kind isn't for sale.</summary>
    /// <param name="onResult">Called once when the window has closed, with the bought kind, or with none if nothing was bought.</param>
    public void ShowForProp(PrizeKind kind, Action<PrizeKind> onResult)
    {
        (this.onResult, offer) = (onResult, Array.Find(Offers, offer => offer.Kind == kind));
        if (offer == null) Active = false;
        else Show(offer);
    }

    void Show(BuyPropOffer offer)
    {
        mTextTitle.Localise(offer.Name);
        mPicture.Image = GameUtils.GetBoosterSpriteName(offer.Kind);
        mText_3.Show($"×{BuyPropOffer.Amount}");
        mTextDesc.Localise(offer.Description);
        mButtonBuy.Price.Show(offer.Price);
    }

    void OnBuyClicked()
    {
        if (offer is not { } bought) return;
        var player = PlayerDataManager.Instance;
        if (!player.Pay(bought.Price, CoinCostUseType.props, ItemChangeReason.buy_props))
        {
            var isOnMap = LevelManager.Instance.targetScene == SceneId.level_Main;
            PurchaseContextBuilder.OpenShop(Name, isOnMap ? bought.CodeOnMap : bought.CodeInLevel);
            return;
        }
        player.Grant(bought.Goods, ItemChangeReason.buy_props, CoinGainSource.none);
        AdjustEventTable.TrackEvent(bought.Event);
        ReportResult(bought.Kind);
        Close();
    }

    /// <summary>Closes the window if the player, who had none of these boosters, has bought a pack in the shop that contains some.</summary>
    void IPurchaseWindow.OnPurchased()
    {
        if (offer is not { } wanted || !BoosterSlots.Has(wanted.Kind)) return;
        ReportResult(wanted.Kind);
        Close();
    }

    /// <summary>Passes the result to the caller when the window closes. Only the first call for each offer has an effect.</summary>
    void ReportResult(PrizeKind kind)
    {
        var call = onResult;
        (onResult, offer) = (null, null);
        if (call != null) SetOnClosed(() => call(kind));
    }

    protected override void OnClose()
    {
        ReportResult(PrizeKind.none);
        base.OnClose();
    }

    protected override void OnHidden() => ReportResult(PrizeKind.none);
}

/// <summary>Kind of booster that is for sale.</summary>
/// <param name="CodeOnMap">Code reported to analytics when a player on the map has too few coins and the shop opens.</param>
/// <param name="CodeInLevel">The same for a player in a level.</param>
sealed record BuyPropOffer(PrizeKind Kind, string Name, string Description, int Price, string Event, string? CodeOnMap, string CodeInLevel)
{
    public const int Amount = 3;

    public RewardBundle Goods => new()
    {
        preProp1 = AmountOf(PrizeKind.prop_RandomPosRocket),
        preProp2 = AmountOf(PrizeKind.prop_RandomPosBomb),
        preProp3 = AmountOf(PrizeKind.prop_RandomPosBall),
        gameProp1 = AmountOf(PrizeKind.prop_hammer),
        gameProp2 = AmountOf(PrizeKind.prop_rocket_cross),
        gameProp3 = AmountOf(PrizeKind.prop_ferrisWheel),
    };

    int AmountOf(PrizeKind kind) => kind == Kind ? Amount : 0;
}
