namespace Cubegrove.Game.Rewards;

partial class LuckTreasureBoxWindow
{
    internal const float Cell = 124;
    const float TwoCells = 2 * Cell + 4;

    readonly LuckTreasureBoxElement[] mElementList = Many<LuckTreasureBoxElement>(12);
    readonly Bar mImageProgress = Bar();
    readonly Button mButtonBigPrize = new("shop/pack-5") { Width = 240 }, mButtonAds = Button(Orange, "Free", "ui/video", Large);
    readonly CoinButton mButtonGold = CoinButton("Open");
    readonly Pill mGold = GoldPill.New();
    readonly Node mButtons, mFlowers = Row(Picture("icon_flower", Small), Label(Violet).Show(1000)).Gap(Small);
    readonly Node mBigPrize_Active = new Node { Wide = true, Tall = true, Floats = true }.With(
        EffectLayer("twinkle"),
        new Picture("ui/ribbon-green") { Width = 230 }.With(Label(Green, "Claim", Large)).At(Bottom, over: 0));

    public LuckTreasureBoxWindow() : base("TreasureChestDraw")
    {
        FillTop(mGold);
        Fill(
            Plate(Violet, Picture("ui/luck"), mImageProgress),
            new Picture("ui/frame") { Wide = true, Pad = new(24, 24, 24, 36) }.With(Column(
                Line(0, 1, 2, 3),
                Row(
                    Column(mElementList[11], mElementList[10]).Gap(Small),
                    Chest(),
                    Column(mElementList[4], mElementList[5]).Gap(Small)).Gap(Small),
                Line(9, 8, 7, 6)).Gap(Small).Wide()),
            mButtons = Choice(mButtonAds, mButtonGold));
    }

    Node Chest()
    {
        var contents = Row(Picture("ui/coin", Small), Label(Violet).Show(1000), mFlowers).Gap(Small);
        return new Node { Width = TwoCells }.With(Rays(320), Column(mButtonBigPrize.With(mBigPrize_Active), contents).Gap(Small));
    }

    Flow Line(params ReadOnlySpan<int> places)
    {
        var line = Row().Gap(Small);
        foreach (var place in places) line.Add(mElementList[place]);
        return line;
    }
}

partial class LuckTreasureBoxElement
{
    readonly Picture mBG_Normal = new("ui/slot-blue") { Width = LuckTreasureBoxWindow.Cell, Height = LuckTreasureBoxWindow.Cell };
    readonly Picture mBG_Select = new("luck/slot-lit") { Floats = true, Wide = true, Tall = true, Alpha = 0 };
    readonly Picture mIcon = Picture("ui/blank", Large);
    readonly Text mTextNum_1 = Label(Violet).At(Bottom, over: -2);

    public LuckTreasureBoxElement()
    {
        Wide = false;
        Fill(mBG_Normal.With(mBG_Select, mIcon, mTextNum_1));
    }
}
