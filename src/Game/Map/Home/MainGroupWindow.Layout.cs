using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Map;

partial class MainGroupWindow
{
    readonly MainGroup_Shop mShop = new();
    readonly MainGroup_Ranking mRanking = new();
    readonly MainGroup_Home mHome = new();
    readonly MainGroup_Team mTeam = new();
    readonly MainGroup_Chapter mChapter = new();

    /// <summary>Contains all pages side by side, and moves horizontally to show one of them.</summary>
    readonly Node mContent;
    readonly MainGroup_SubUI[] mSubUI_Base;
    readonly TabBar mBottom = new();
    readonly Picture mBlackCover = new Darkness { Active = false };

    public MainGroupWindow()
    {
        FixedOrder = BottomOrder;
        mSubUI_Base = [mShop, mRanking, mHome, mTeam, mChapter];
        mContent = new Node { Wide = true, Tall = true }.With(mSubUI_Base);
        FillStage(mContent, mBottom.At(Bottom, over: 0), mBlackCover, new MainGroup_Loading { Order = TopOrder });
    }
}
