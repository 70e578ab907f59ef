namespace Cubegrove.Game.Map;

partial class TopBarWidget
{
    readonly Pill mButtonLive = Pill("ui/heart"), mButtonGold;
    readonly Text mTextLive = Label(Red), mTextIsFull = Label(Violet, "IsFull");
    readonly Picture
        mLiveIsfinite = Picture("ui/infinity", Small),
        mTimeIsInfinite = Picture("ui/infinity", Small),
        mAdd_Live = new("ui/plus") { Width = 38 };
    readonly Badge mTeamLives = Badge(Green);

    Text mTextCountDown => mButtonLive.Caption;
    Node mCoin => mButtonGold.Symbol;

    public TopBarWidget(bool isOnHome = false, bool isInShop = false)
    {
        (this.isOnHome, this.isInShop) = (isOnHome, isInShop);
        mButtonGold = Pill("ui/coin", plus: !isInShop);
        mButtonLive.Symbol.Add(mTextLive, mLiveIsfinite);
        mButtonLive.Add(mTextIsFull, mTimeIsInfinite, mAdd_Live.At(Right), mTeamLives.At(BottomLeft, over: 22));
        Add(Row(mButtonLive, mButtonGold).Gap(Large));
    }
}
