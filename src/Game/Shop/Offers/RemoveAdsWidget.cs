using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Sells the removal of adverts to players who have unlocked that offer.</summary>
public sealed class RemoveAdsWidget : SlideInBar
{
    readonly Text mTextGoldNum = Golden();

    public RemoveAdsWidget() => Fill(mBG.With(Row(
        Picture("ui/no-ads", Large),
        Label(Violet, "NoAds", Large).Wide(),
        Picture("ui/coin"),
        mTextGoldNum,
        mButtonBuy).Wide()));

    protected override float From => -200;
    protected override float? To => IsOffered ? 50 : null;

    static bool IsOffered => !PlayerFacts.IsAdsRemoved && PlayerFacts.CurrentLevelIndex > MiscConfigManager.GetRemoveAdsUnlockLevel();

    protected override void OnShown()
    {
        mTextGoldNum.Show($"+{Product.goods.gold}");
        base.OnShown();
    }

    protected override void OnAdsRemoved() => mBG.Active = false;
}
