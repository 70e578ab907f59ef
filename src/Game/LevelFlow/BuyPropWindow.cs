using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Three boosters of a kind that the player hasn't got, for coins. Whoever opens it hears what was bought.</summary>
public sealed partial class BuyPropWindow : WindowBase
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

    /// <summary>Calls back once for each showing: with the kind, or with none. What isn't sold here closes it at once.</summary>
    public void ShowForProp(PrizeKind kind, Action<PrizeKind> onResult)
    {
        (this.onResult, offer) = (onResult, Array.Find(Offers, offer => offer.Kind == kind));
        if (offer == null) Active = false;
        else Show(offer);
    }

    void Show(BuyPropOffer offer)
    {
        mTextTitle.Say(offer.Name);
        mPicture.Image = GameUtils.GetBoosterSpriteName(offer.Kind);
        mText_3.Show($"×{BuyPropOffer.Amount}");
        mTextDesc.Say(offer.Description);
        mButtonBuy.Price.Show(offer.Price);
    }

    void OnBuyClicked()
    {
        if (offer is not { } bought) return;
        var player = PlayerDataManager.Instance;
        if (!player.Pay(bought.Price, CoinCostUseType.props, ItemChangeReason.buy_props))
        {
            PurchaseContextBuilder.OpenShop(Name, LevelManager.Instance.targetScene == SceneId.level_Main ? bought.CodeOnMap : bought.CodeInLevel);
            return;
        }
        player.Grant(bought.Goods, ItemChangeReason.buy_props, CoinGainSource.none);
        AdjustEventTable.TrackEvent(bought.Event);
        Answer(bought.Kind);
        Close();
    }

    /// <summary>Tells the opener what was bought, once for each showing.</summary>
    void Answer(PrizeKind kind)
    {
        var call = onResult;
        (onResult, offer) = (null, null);
        if (call != null) SetOnClosed(() => call(kind));
    }

    protected override void OnClose()
    {
        Answer(PrizeKind.none);
        base.OnClose();
    }

    protected override void OnHidden() => Answer(PrizeKind.none);
}

/// <param name="CodeOnMap">Tells reports from where the player went into the shop.</param>
sealed record BuyPropOffer(PrizeKind Kind, string Name, string Description, int Price, string Event, string? CodeOnMap, string CodeInLevel)
{
    public const int Amount = 3;

    public RewardBundle Goods => new()
    {
        preProp1 = Of(PrizeKind.prop_RandomPosRocket), preProp2 = Of(PrizeKind.prop_RandomPosBomb), preProp3 = Of(PrizeKind.prop_RandomPosBall),
        gameProp1 = Of(PrizeKind.prop_hammer), gameProp2 = Of(PrizeKind.prop_rocket_cross), gameProp3 = Of(PrizeKind.prop_ferrisWheel),
    };

    int Of(PrizeKind kind) => kind == Kind ? Amount : 0;
}
