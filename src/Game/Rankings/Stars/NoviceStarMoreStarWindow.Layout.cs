namespace Cubegrove.Game.Rankings;

partial class NoviceStarMoreStarWindow
{
    readonly NoviceStarListWidget mNoviceStarListWidget = new();
    readonly Picture mRanking;
    readonly Text mTextRate = Heading(size: Huge).Localise("MoreStarTitle", Rate), mTextStarNum = Golden(Huge);
    readonly CoinButton mButtonBuy = CoinButton("Buy");
    readonly Link mButtonNo = Link("NoThanks");

    public NoviceStarMoreStarWindow() : base("NewPlayerCompetition") => Fill(
        mTextRate,
        mRanking = Well(mNoviceStarListWidget),
        Row(Picture("ui/star", Large), mTextStarNum),
        Buttons(mButtonBuy),
        mButtonNo);
}
