namespace Cubegrove.Game.Shop;

partial class ShopWindow
{
    readonly ShopList mList = new(nameof(ShopWindow));
    readonly Scroll mScrollRect;

    public ShopWindow() : base("Shop")
    {
        FillTop(GoldPill.New(isInShop: true));
        Fill(mScrollRect = Scroll(mList));
        Dress(Form.Page);
        mBG.Add(new Picture("ui/header") { Wide = true }.In(Top));   // behind the real one, which swings a little too far
    }
}
