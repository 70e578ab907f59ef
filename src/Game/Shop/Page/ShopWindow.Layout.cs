namespace Cubegrove.Game.Shop;

partial class ShopWindow
{
    readonly ShopStall mStall = new(nameof(ShopWindow));

    public ShopWindow() : base("Shop")
    {
        FillTop(GoldPill.New(isInShop: true));
        Fill(mStall);
        BuildAs(Form.Page);
        mBG.Add(new Picture("ui/header") { Wide = true }.In(Top));   // fills the gap when the real header overshoots its place
    }
}
