namespace Cubegrove.Game.Events;

partial class LavaActivityWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info"), mButton_GrandPrize = PictureButton("ui/chest-gold", Huge);
    readonly Pill mTextProgress = Pill("ui/star"), mText_Player_Num = Pill("ui/tab-team");
    readonly Text mTextDesc = Label(Violet).Wide();
    readonly TextButton mButtonContinue = Button(Green, "Continue", size: Large);

    /// <summary>The first one lies in front.</summary>
    readonly LavaStoneElement[] mStoneElement = [.. Enumerable.Range(0, LavaActivityManager.Stages + 1).Select(static place => new LavaStoneElement(place))];
    readonly Node mUserContent;

    public LavaActivityWindow() : base("LavaTittle")
    {
        mStoneElement[^1].Carry(mButton_GrandPrize.With(Golden().Show(1000).At(Bottom, over: 12)));
        FillScene("lava/cave", Air("lava-air"),
            Row(Named("LavaActivityLevelDesc", mTextProgress), Countdown.New(LavaActivityManager.Instance.GetRemainingSeconds).In(Top), Named("LavaActivityPlayerDesc", mText_Player_Num)).Gap(Large),
            mUserContent = new Node { Wide = true, Tall = true }.With([.. mStoneElement.Reverse()]),
            Plate(Violet, mTextDesc, mButtonDetail),
            mButtonContinue);
    }

    static Node Named(string say, Pill value) => Column(value, Label(Violet, say)).Gap(Small);
}
