using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rankings;

/// <summary>Offer after a won level: for some coins, its stars count five times in the competition.</summary>
public sealed partial class NoviceStarMoreStarWindow : WindowBase
{
    const int Rate = 5, Price = 80;

    protected override void OnCreated()
    {
        mAc_ESC = static () => { };
        mButtonClose.Active = false;
        mButtonBuy.Price.Show(Price);
        mButtonBuy.OnTap(OnBuyClicked);
        mButtonNo.Clicked += OnClose;
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackMoment("more_stars_shown");
        NoviceStarCompetitionManager.Instance.StarRate = 1;
        mTextStarNum.Show($"{LevelRewards.StarsForContests * Rate}");
        mRanking.Active = StarRankingDataManager.Instance.Entries.Count > 0;           // there are none until the server has answered
        mNoviceStarListWidget.Refresh();
    }

    void OnBuyClicked()
    {
        if (!PlayerDataManager.Instance.Pay(Price, CoinCostUseType.activity, ItemChangeReason.activity))
        {
            PurchaseContextBuilder.OpenShop(Name, code: null);
            return;
        }
        NoviceStarCompetitionManager.Instance.StarRate = Rate;
        AdjustEventTable.TrackMoment("more_stars_bought");
        Close();
    }
}

/// <summary>Shows the player and the rivals side by side.</summary>
public sealed class NoviceStarListWidget : Element
{
    const int MaxColumns = 51;

    readonly UIWarpContent<NoviceStarListElement> mContent = List<NoviceStarListElement>(sideways: true);

    public NoviceStarListWidget()
    {
        mContent.Height = 230;
        Fill(mContent);
    }

    public void Refresh()
    {
        var stars = StarRankingDataManager.Instance;
        mContent.onInitializeItem = (column, place) =>
        {
            var entry = stars.Entries[place];
            column.Show(entry.ToRanked(isMe: entry == stars.OwnEntry));
        };
        mContent.RefreshList(Math.Min(stars.Entries.Count, MaxColumns), toStart: true);
        RunningGame.Current.Screen.Layout();                 // creates the columns
        if (stars.MyRank is { } place) mContent.ScrollTo(place);
    }
}
