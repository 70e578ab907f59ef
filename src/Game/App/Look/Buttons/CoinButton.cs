namespace Cubegrove.Game.App.Look;

/// <summary>Says what it does, and below that what it costs.</summary>
public sealed class CoinButton : Button
{
    public readonly Text Caption, Price = Golden();

    /// <summary>Two lines need some air.</summary>
    const float Air = 6;

    public CoinButton(string say, Size size) : base("ui/button-green")
    {
        Pad = new(0, Air);
        Add(Column(Caption = Label(Green, say, size).Wide(), Row(new Picture("ui/coin") { Height = 38 }, Price).Gap(Small)).Gap(Small).Wide());
    }
}
