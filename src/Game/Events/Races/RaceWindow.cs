using Cubegrove.Game.Backend;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of windows that show the ranking of a race, and at its end what the player has won. That can be claimed only after a server
/// has confirmed the time, at each showing anew.
/// </summary>
public abstract partial class RaceWindow : WindowBase
{
    const double BetweenQueries = 30;

    readonly RaceManager race;
    double askedAt;
    bool isTimeValid;

    /// <summary>The rules.</summary>
    protected abstract void ShowDetail();

    protected override void OnCreated()
    {
        askedAt = Clock.Time;                                // the map has asked just now
        mButtonDetail.Clicked += () =>
        {
            PlayClick();
            ShowDetail();
        };
        mButtonBox.Clicked += () => ShowPrize(mButtonBox, race.GetPlacePrize(race.OwnPlace!.Value)!);
        mButtonClaim.Clicked += OnClaim;
    }

    protected override void OnShown()
    {
        isTimeValid = false;
        if (race.IsEnded) race.MarkEndShown();
        race.RankingChanged += Refresh;
        race.LoadRankList();
        Refresh();
        VantrelHelper.Instance.ValidateTime(OnTimeValidated);
        if (Clock.Time <= askedAt + BetweenQueries) return;
        askedAt = Clock.Time;
        VantrelHelper.Instance.QueryGroupMember(race.Category);
    }

    protected override void OnHidden() => race.RankingChanged -= Refresh;

    protected override void Refresh()
    {
        mList.Show(race.Ranking);
        RefreshClaim();
    }

    void FillRow(RankingElement row, Ranked racer) => row.Show(racer, race.TokenPicture, race.GetPlacePrize(racer.Place), ShowPrize);

    void ShowPrize(Node chest, PlacePrize prize)
    {
        PlayClick();
        mBubble.Show(chest, new PrizeDetailLayout(prize.Goods.ToPrizes()));
    }

    // ---- the player's own prize

    public void OnTimeValidated(bool isValid)
    {
        if (!Shown) return;
        isTimeValid = isValid;
        RefreshClaim();
        if (!isValid) SimpleInfoTipWindow.Tell("NoInternetPop");
    }

    /// <summary>While a prize waits, it is the only way out.</summary>
    void RefreshClaim()
    {
        var waits = isTimeValid && race.CanClaimPrize;
        if (waits && !mBottomGroup.Active) GameUtils.SlideIn(mBottomGroup, new(0, -500), delay: .3f);
        (mBottomGroup.Active, mButtonClose.Active, mButtonDetail.Active) = (waits, !waits, !waits && !race.IsEnded);
        if (!waits) return;
        var place = race.OwnPlace!.Value;
        mTextRanking.Show($"#{place + 1}");
        mButtonBox.Image = race.GetPlacePrize(place)!.Chest;
    }

    void OnClaim()
    {
        PlayClick();
        LeaveWithPrize(race.ClaimPrize);
    }

    protected override void OnClose()
    {
        if (mButtonClose.Active) base.OnClose();
    }
}
