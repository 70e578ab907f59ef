using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

partial class FaceBookPrizeWindow
{
    readonly Button mButtonOK = Button(Blue, "Follow", "ui/player", Huge);

    public FaceBookPrizeWindow() : base("FreeBooster")
    {
        Fill(
            Paragraph("facebookPrizeText", Large),
            Well(Grid(4, Items(FaceBookPrizeManager.Prize.ToPrizes(), Large))),
            Buttons(mButtonOK));
        AddPip("cheer");
    }
}
