using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Map;

/// <summary>Page of the home screen with the shop.</summary>
public sealed class MainGroup_Shop : MainGroup_SubUI
{
    public readonly TopBarWidget mTopBarWidget = new(isInShop: true);
    readonly ShopStall mStall = new(nameof(MainGroup_Shop));

    public MainGroup_Shop()
    {
        Add(new Picture("ui/page") { Wide = true, Tall = true, BlocksTaps = true });
        Fill(Column(new Node { Wide = true, Pad = new(14, 0) }.With(
            new Picture("ui/header") { Width = 2000, Height = 400 }.At(Bottom, over: 22),     // larger than the visible part
            Row(Label(Violet, "Shop", Huge).Left(), mTopBarWidget).Wide()), mStall).Gap(Large).Wide().Tall());
    }

    protected override void OnCreated() =>
        mAc_Open = static () => AnalyticsSdkBridge.TrackEvent("ui_show", new() { ["ui_type"] = "main_shop_window" });

    public override IDraggable? Scrolled => mStall.Scroll;
}
