using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Rankings;

/// <summary>Shows the best players. Requires a social account.</summary>
public sealed partial class RankingWindow : WindowBase
{
    readonly RankingFeed feed = new();

    static RankingDataManager Rankings => RankingDataManager.Instance;
    static bool HasAccount => VantrelHelper.GetSocialAccount() != null;

    protected override void PopIn() => DropIn();

    protected override void OnCreated() => Attach(feed).Changed += Refresh;

    protected override void OnShown()
    {
        ShowListOrLogin();
        // there is no C# event for logging in and out on the phone
        Every(1, () =>
        {
            if (HasAccount != mRankingLevelWidget.Active) ShowListOrLogin();
        });
    }

    protected override void OnClose()
    {
        PlayClick();
        DropOut();
    }

    void ShowListOrLogin()
    {
        (mRankingLevelWidget.Active, mUnLogInWidget.Active) = (HasAccount, !HasAccount);
        if (!HasAccount) return;
        if (VantrelHelper.Instance.IsRankEmpty(Rankings.PlayerView)) feed.Ask();
        Refresh();
    }

    /// <summary>Shows the global or the local ranking, as last selected on the ranking page.</summary>
    protected override void Refresh()
    {
        Rankings.BuildLevelRanking(Rankings.PlayerView);
        var players = Rankings.Entries;
        mPlayers.Show(players.Count, Rankings.SelfEntry?.Place, (row, place) => row.Show(players[place]));
        mMissing.Show(players.Count, feed.IsAwaited(Rankings.PlayerView));
        mPlayers.Active = !mMissing.Active;
    }
}
