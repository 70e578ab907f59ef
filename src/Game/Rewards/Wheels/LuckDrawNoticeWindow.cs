namespace Cubegrove.Game.Rewards;

/// <summary>What can be won on the wheel with the jackpot, and when, for who comes while it stands still.</summary>
public sealed class LuckDrawNoticeWindow : WindowBase
{
    const float WheelSide = 330;

    readonly Text mTextTime = Label(Violet, size: Large).Show("9.1~9.17"), mTextGold_1 = Golden(Huge).Show(4500);
    readonly Button mButtonContinue = Button(Green, "Continue", size: Large);

    public LuckDrawNoticeWindow() : base("Jackpot")
    {
        Fill(
            new Node { Width = WheelSide, Height = WheelSide }.With(
                new Picture("luck/wheel-10") { Width = .866f * WheelSide }, new Picture("luck/wheel-rim") { Width = WheelSide }, new Picture("luck/wheel-lamps-1") { Width = WheelSide }, Picture("luck/hub", Normal),
                new Picture("luck/jackpot") { Width = 380 }.With(Row(Picture("ui/coin"), mTextGold_1)).At(Bottom, over: 10)),
            Label(Violet, "BiggestPrize", Large),
            Pill("ui/clock").With(mTextTime),
            Paragraph("JackpotDesc", Large), Paragraph("50LvUnlock"),
            Buttons(mButtonContinue));
        mButtonContinue.Clicked += OnClose;
    }
}
