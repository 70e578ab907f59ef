namespace Cubegrove.Game.Events;

/// <summary>
/// Offers the tickets that are missing for a stage of the season pass.
/// The code that opens the window carries out the purchase, and checks whether there are enough coins.
/// </summary>
public sealed class PassBuyStarWindow : WindowBase
{
    const int CoinsEach = 5;

    readonly Text mTextDesc = Paragraph(size: Large);
    readonly CoinButton mButtonBuy = CoinButton("Buy");
    Action buy = static () => { };

    public PassBuyStarWindow() : base("Unlock") => Fill(Showcase(Violet, "pass/crest"), mTextDesc, Buttons(mButtonBuy));

    public void Setup(Action buy, int tickets)
    {
        this.buy = buy;
        mTextDesc.Localise("BuyStarToUnlockToken", tickets);
        mButtonBuy.Price.Show(tickets * CoinsEach);
    }

    protected override void OnCreated() => mButtonBuy.OnTap(() =>
    {
        Active = false;
        buy();
    });
}
