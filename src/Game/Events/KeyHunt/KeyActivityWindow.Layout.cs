namespace Cubegrove.Game.Events;

partial class KeyActivityWindow
{
    readonly Picture chest = new("key-hunt/chest") { Width = 430 }, mProgressFG = new("key-hunt/keys") { Width = 520 };
    readonly Text mTextProgress = Golden(Huge), mTextDesc = Paragraph("TreasureHuntDesc", Large);
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonContinue = Button(Green, "Continue", size: Large);

    public KeyActivityWindow() : base("TreasureHunt") => Fill(
        chest,
        Countdown.New(static () => 98_000),
        Well(new Picture("key-hunt/keys-empty") { Width = 520 }.With(mProgressFG)),
        mTextProgress,
        mTextDesc,
        Buttons(mButtonClaim, mButtonContinue));
}
