using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Rewards;

partial class TreasureChestWindow
{
    readonly TreasureChestElement[] mElementList = Many<TreasureChestElement>(3);
    readonly Actor mPrefab_TreasureBox = new("treasure", width: 460, height: 330);
    readonly Node mEffectBoxGlow = EffectLayer("chest-glow"), mOverlay = Overlay();
    readonly Button mButtonOpen, mButtonAds, mButtonClaim;

    public TreasureChestWindow() => FillFree(
        Row(mElementList),
        new Node().With(mEffectBoxGlow, mPrefab_TreasureBox, mOverlay),
        new Node { Wide = true, Height = 120 }.With(
            Buttons(mButtonOpen = Button(Green, "Open", size: Huge)),
            Choice(mButtonAds = Button(Orange, "OnceMore", "ui/video", Large), mButtonClaim = Button(Green, "Claim", size: Large))));
}

partial class TreasureChestElement
{
    readonly Picture mBG = new("chest/card") { Width = 194 };
    readonly Picture mBack = new("chest/card-back") { Width = 194 };
    readonly Picture mIcon = new("ui/blank") { Width = 100 };
    readonly Text mTextName = Label(Violet).Wide(), mTextNum = Golden();
    readonly Effect mEffect_KaiPai = new("reward") { Active = false, Scale = new(2.4f) };

    public TreasureChestElement()
    {
        (Wide, Width, Depth, mTextName.Lines) = (false, 194, -1, 2);          // drawn in front of the chest
        Fill(mBG.With(Column(mTextName, mIcon, mTextNum).Gap(Small).Wide().Inside()), mBack, Overlay().With(mEffect_KaiPai));
    }
}
