namespace Cubegrove.Game.App.Look;

/// <summary>Button with a caption and, below it, a price in coins.</summary>
public sealed class CoinButton : Button
{
    public readonly Text Caption, Price = Golden();

    /// <summary>Padding above and below the two lines.</summary>
    const float VerticalPad = 6;

    public CoinButton(string say) : base("ui/button-green")
    {
        Pad = new(0, VerticalPad);
        var priceRow = Row(new Picture("ui/coin") { Height = 38 }, Price).Gap(Small);
        Add(Column(Caption = Label(Green, say, Large).Wide(), priceRow).Gap(Small).Wide());
    }
}
