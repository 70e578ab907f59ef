using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show the ranking of a race and, after its end, the player's own place and prize.</summary>
public abstract partial class RaceWindow : StandingsWindow
{
    readonly IStandings race;

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonBox.Clicked += () => ShowPrize(mButtonBox, race.GetPlacePrize(race.OwnPlace!.Value)!);
        mButtonClaim.Clicked += Claim;
    }

    protected override void Refresh()
    {
        base.Refresh();
        RefreshClaim();                                      // first, because the height of the list depends on it
        mList?.IsWaiting = IsRankingAwaited;
        mList?.Show(race.Ranking);
        landscape?.Show(race, IsRankingAwaited, ShowPrize);
    }

    /// <summary>True while the server may still send a ranking. An empty ranking then shows a loading symbol.</summary>
    protected virtual bool IsRankingAwaited => true;

    protected void ShowInPlaceOfList(Node other)
    {
        mList!.Active = false;
        mList.Parent!.Add(other);
    }

    void FillRow(RankingElement row, Ranked racer) => row.Show(racer, race.TokenPicture, race.GetPlacePrize(racer.Place), ShowPrize);

    /// <summary>Shows the button for a prize that can be claimed. The window can't be closed before that.</summary>
    void RefreshClaim()
    {
        var canClaim = IsTimeValid && CanClaim;
        if (canClaim && !mBottomGroup.Active) GameUtils.SlideIn(mBottomGroup, new(0, -500), delay: .3f);
        (mBottomGroup.Active, mButtonClose.Active) = (canClaim, !canClaim);
        mButtonDetail.Active = !canClaim && !race.IsOver && Detail != null;
        // hidden for prizes that a race gives before its end, because the place can still change
        var prize = canClaim && race is { IsOver: true, OwnPlace: { } place } ? race.GetPlacePrize(place) : null;
        mOwnPlace.Active = prize != null;
        if (prize == null) return;
        mTextRanking.Show($"#{race.OwnPlace + 1}");
        mButtonBox.Image = prize.Chest;
        mTextPrizeDesc.Show(prize.Count);
    }
}
