namespace Cubegrove.Game.Shop;

partial class ShopWindow
{
    readonly ShopStall mStall = new(nameof(ShopWindow));

    public ShopWindow() : base("Shop")
    {
        FillTop(GoldPill.New(isInShop: true));
        Fill(mStall);
        Dress(Form.Page);
        mBG.Add(new Picture("ui/header") { Wide = true }.In(Top));   // behind the real one, which swings a little too far
    }
}
