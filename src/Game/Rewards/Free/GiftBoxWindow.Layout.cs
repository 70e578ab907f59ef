using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

partial class GiftBoxWindow
{
    readonly Button mButtonGet = Button(Green, "Open", "ui/video", Huge);

    protected GiftBoxWindow(string title, string text, Paint paint, string picture, VideoOffer video) : base(title)
    {
        this.video = video;
        var coins = Row(Picture("ui/coin"), Golden(Huge).Show($"+{Coins}")).Gap(Small);
        var badge = new Picture("ui/badge-red") { Width = 190 }.With(coins).At(Bottom, over: 12);
        Fill(Showcase(paint, picture).With(badge), Paragraph(text, Large), Buttons(mButtonGet));
    }
}
