namespace Cubegrove.Game.Events;

partial class LavaActivityWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info"), mButton_GrandPrize = PictureButton("ui/chest-gold", Huge);
    readonly Pill mTextProgress = Pill("ui/star"), mText_Player_Num = Pill("ui/tab-team");
    readonly Text mTextDesc = Label(Violet).Wide();
    readonly TextButton mButtonContinue = Button(Green, "Continue", size: Large);
    readonly Node mTop, mBottom, mUserContent;

    /// <summary>Stones by their number. Nearer ones are drawn over those further away.</summary>
    readonly LavaStoneElement[] mStoneElement =
        [.. Enumerable.Range(0, LavaActivityManager.Stages + 1).Select(static number => new LavaStoneElement(number))];

    public LavaActivityWindow() : base("LavaTittle")
    {
        mStoneElement[^1].AddTreasure(mButton_GrandPrize.With(Golden().Show(LavaActivityManager.SharedCoins).At(Bottom, over: 12)));
        FillScene("lava/cave", EffectLayer("lava-air"),
            mTop = Row(
                Named("LavaActivityLevelDesc", mTextProgress),
                Countdown.New(Lava.GetRemainingSeconds).In(Top),
                Named("LavaActivityPlayerDesc", mText_Player_Num)).Gap(Large),
            mUserContent = new Node { Wide = true, Tall = true }.With([.. mStoneElement.Reverse()]),
            mBottom = Plate(Violet, mTextDesc, mButtonDetail),
            mButtonContinue);
    }

    static Node Named(string textKey, Pill value) => Column(value, Label(Violet, textKey)).Gap(Small);
}
