using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Base of windows that show players in a race, and in the end what the player has won. A server has to confirm the time before that
/// can be claimed, at each showing anew.
/// </summary>
public abstract class StandingsWindow(string title, IStandings race) : WindowBase(title)
{
    protected readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly QueryGate gate = new();

    protected bool IsTimeValid { get; private set; }
    /// <summary>Whose standings they are, if that can change.</summary>
    protected virtual string Subject => "";
    /// <summary>Shows the rules, if they can be seen from here.</summary>
    protected virtual Action? Detail => null;

    protected override void OnCreated()
    {
        gate.Opens();                                        // the map has asked just now
        mButtonDetail.OnTap(() => Detail!());
    }

    protected override void OnShown()
    {
        race.RankingChanged += Refresh;
        Look();
        if (gate.Opens(Subject)) race.Query();
        if (race.GetRemainingSeconds() >= 0) Run(AwaitEnd());
    }

    void Look()
    {
        IsTimeValid = false;
        race.LoadRankList();
        Refresh();
        ConfirmTime();
    }

    /// <summary>The race may end while the player looks at it. Others have scored until then, so all is asked anew.</summary>
    IEnumerator<Wait> AwaitEnd()
    {
        yield return Wait.Until(() => race.GetRemainingSeconds() < 0);
        Look();
        race.Query();
    }

    protected override void OnHidden() => race.RankingChanged -= Refresh;

    /// <summary>Where the player's own clock counts, no server is needed.</summary>
    protected virtual void ConfirmTime() => VantrelHelper.Instance.ValidateTime(OnTimeValidated);

    /// <summary>Also when the answers of the servers come, whichever is first.</summary>
    protected override void Refresh()
    {
        if (race.IsOver) race.MarkEndShown();
    }

    public void OnTimeValidated(bool isValid)
    {
        if (!Shown) return;
        IsTimeValid = isValid;
        Refresh();
        if (!isValid) SimpleInfoTipWindow.Tell("NoInternetPop");
    }

    protected void ShowPrize(Node chest, PlacePrize prize)
    {
        PlayClick();
        mBubble.ShowPrizes(chest, prize.Goods.ToPrizes());
    }

    // ---- the ways out

    protected virtual bool CanClaim => race.CanClaimPrize;
    protected virtual RewardBundle ClaimPrize() => race.ClaimPrize();

    /// <summary>The player leaves, with or without a prize, and the time is right: something new may begin.</summary>
    protected virtual void OnLeft() { }

    protected void Claim()
    {
        PlayClick();
        if (!IsTimeValid)
        {
            SimpleInfoTipWindow.Tell("NoInternetPop");
            return;
        }
        LeaveWithPrize(() =>
        {
            var prize = ClaimPrize();
            OnLeft();
            return prize;
        });
    }

    protected override void OnClose()
    {
        if (!mButtonClose.Active) return;
        if (IsTimeValid) OnLeft();
        base.OnClose();
    }
}
