using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Base of windows that show the players of a race. At its end, the player can claim a prize here, but only when a server has
/// confirmed the time.
/// </summary>
public abstract class StandingsWindow(string title, IStandings race) : WindowBase(title)
{
    protected readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly RequestThrottle throttle = new(LevelMapLoaded.Instance?.LastSync ?? default);

    protected bool IsTimeValid { get; private set; }
    /// <summary>Identifies whose standings are shown, such as the player's team. Empty if that can't change.</summary>
    protected virtual string Subject => "";
    /// <summary>Shows the rules; null if the window has none.</summary>
    protected virtual Action? Detail => null;

    protected override void OnCreated() => mButtonDetail.OnTap(() => Detail!());

    protected override void OnShown()
    {
        race.RankingChanged += Refresh;
        Reload();
        if (throttle.TryAcquire(Subject) || race.Ranking.Count == 0) race.Query();
        if (race.GetRemainingSeconds() >= 0) Run(ReloadAtEnd());
    }

    void Reload()
    {
        IsTimeValid = false;
        race.LoadRankList();
        Refresh();
        ConfirmTime();
    }

    /// <summary>Requests the final standings if the race ends while the window is open.</summary>
    IEnumerator<Wait> ReloadAtEnd()
    {
        yield return Wait.Until(() => race.GetRemainingSeconds() < 0);
        Reload();
        race.Query();
    }

    protected override void OnHidden() => race.RankingChanged -= Refresh;

    /// <summary>Lets a server confirm the time. Windows that trust the player's clock override this.</summary>
    protected virtual void ConfirmTime() => VantrelHelper.Instance.ValidateTime(OnTimeValidated);

    /// <summary>Called when the window is shown, and again after each answer of a server. Answers can arrive in any order.</summary>
    protected override void Refresh()
    {
        if (race.IsOver) race.MarkEndShown();
    }

    public void OnTimeValidated(bool isValid)
    {
        if (!Shown) return;
        IsTimeValid = isValid;
        Refresh();
        if (!isValid) VantrelHelper.Instance.TellWhyTimeIsInvalid();
    }

    protected void ShowPrize(Node chest, PlacePrize prize)
    {
        PlayClick();
        mBubble.ShowPrizes(chest, prize.Goods.ToPrizes());
    }

    // ---- closing the window

    protected virtual bool CanClaim => race.CanClaimPrize;
    protected virtual RewardBundle ClaimPrize() => race.ClaimPrize();

    protected void Claim()
    {
        PlayClick();
        if (!IsTimeValid)
        {
            VantrelHelper.Instance.TellWhyTimeIsInvalid();
            return;
        }
        LeaveWithPrize(ClaimPrize);
    }

    protected override void OnClose()
    {
        if (mButtonClose.Active) base.OnClose();
    }
}
