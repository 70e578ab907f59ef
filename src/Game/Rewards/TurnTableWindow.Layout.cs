namespace Cubegrove.Game.Rewards;

partial class TurnTableWindow
{
    /// <summary>Turns, and stops with the middle of a place under its pointer.</summary>
    readonly Wheel mTable;
    readonly Button mButtonTurn_Ads;
    readonly CoinButton mButtonTurn_Gold;
    readonly Actor mPip = new("pip");

    public TurnTableWindow() : base("Wheel") => FillFree(
        (mTable = new(places: 8, first: 1.5f)).With(mPip.At(BottomLeft, over: 4), new Picture("shop/coins-3") { Width = 170 }.At(BottomRight, over: 10)),
        Choice(mButtonTurn_Ads = Button(Orange, "FreeSpin", "ui/video", Large), mButtonTurn_Gold = CoinButton("Spin")));
}
