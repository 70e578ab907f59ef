using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Offers the golden pass, which adds more prizes to the season pass. Shows its benefits, its price and the time left.</summary>
public sealed class PassBuyWindow : OfferWindow
{
    readonly Portrait mPortrait = new(Normal) { Width = 80, IgnoresTaps = true };

    static PassManager Pass => PassManager.Instance;

    public PassBuyWindow() : base("PassTitle") => Fill(
        Showcase(Gold, "pass/golden").With(Countdown.New(Pass.GetRemainingSeconds).At(Bottom, over: 6)),
        Paragraph("PassBuyDesc_1", Large),
        Heading("PassBuyDesc_2", Normal),
        Grid(3,
            Benefit(Picture("zvq_heart_8", Large), "Text_Live_8"),
            Benefit(mPortrait, "Text_Gold_Icon"),
            Benefit(Picture("ui/no-ads", Large), "NoAds")),
        Buttons(mButtonBuy));

    static Picture Benefit(Node picture, string textKey)
    {
        var text = Text(textKey);
        text.Lines = 2;
        return new Picture("ui/plate-cream") { Wide = true, Tall = true }.With(Column(picture, text).Gap(Small));
    }

    protected override ShopProductInfo? FindProduct() => PassManager.GoldenPass;

    protected override void Show(ShopProductInfo product)
    {
        mPortrait.ShowPlayer(golden: true);
        if (Pass.HasBuy) mButtonBuy.Caption.Localise("Activated");
    }

    /// <summary>Only closes the window if the season is over or the pass was already bought.</summary>
    protected override void OnBuyClicked()
    {
        if (Pass.CanSellPass)
        {
            base.OnBuyClicked();
            return;
        }
        OnClose();
        if (!Pass.HasBuy) SimpleInfoTipWindow.Tell("ActivityIsEnd");
    }
}
