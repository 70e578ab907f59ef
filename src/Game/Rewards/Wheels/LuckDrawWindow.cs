namespace Cubegrove.Game.Rewards;

/// <summary>A wheel that turns for tickets, with a jackpot that grows. Does not turn yet.</summary>
[Draft]
public sealed partial class LuckDrawWindow : WindowBase
{
    public void Show(int jackpot, int tickets, IReadOnlyList<Prize> prizes)
    {
        mTextGoldNum.Show(jackpot);
        mTextTicketNum.Caption.Say("Left", tickets);
        mButtonGold.Active = false;                          // video or coins, never both
        for (var i = 0; i < prizes.Count; i++) mTable.Show(i, prizes[i]);
        mProgress.Show(3, 5, 1);
    }
}

/// <summary>How far it is to the next tickets.</summary>
public sealed partial class LuckDrawProgressWidget : Element
{
    public void Show(int progress, int target, int tickets)
    {
        mProgress.Show(progress, target);
        mTextPrizeNum.Caption.Show($"×{tickets}");
    }
}
