namespace Cubegrove.Game.Events;

partial class KeyActivityWindow
{
    const float KeysWidth = 520;

    readonly Picture chest = new("key-hunt/chest") { Width = 430 }, mProgressFG = new("key-hunt/keys") { Width = KeysWidth };
    readonly Node mLight = Overlay();
    readonly Text mTextProgress = Golden(Huge), mTextDesc = Paragraph("TreasureHuntDesc", Large);

    public KeyActivityWindow() : base("TreasureHunt", Hunt) => Fill(
        new Node().With(chest, mLight),
        Countdown.New(Hunt.GetRemainingSeconds),
        Well(new Picture("key-hunt/keys-empty") { Width = KeysWidth }.With(mProgressFG)),
        mTextProgress,
        mTextDesc,
        ButtonRow);
}
