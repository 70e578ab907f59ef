namespace Cubegrove.Game.Events;

partial class DeepSeaWindow
{
    readonly Button mButtonRule = RoundButton(Blue, "ui/info");
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonContinue = Button(Green, "Continue", size: Large);
    readonly DeepSeaView mSea = new();
    readonly DeepSeaFinds mPrizes = new();
    readonly Text mTextNothing = Label(Violet, "DeepSeaRule_1").Wide();
    readonly Space mOverlay = Overlay();

    public DeepSeaWindow() : base("DeepSeaTreasure")
    {
        mTextNothing.Lines = 2;
        FillTop(mButtonRule);
        FillScene(mSea,
            new Node { Wide = true, Tall = true },
            Plate(Violet, Column(Label(Violet, "CurrentReward", Large), mPrizes, mTextNothing).Gap(Small).Wide()),
            Buttons(mButtonClaim, mButtonContinue));
        Add(mOverlay);
    }
}
