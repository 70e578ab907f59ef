namespace Cubegrove.Game.Rewards;

/// <summary>The lucky wheel. Does not turn yet.</summary>
[Draft]
public sealed partial class TurnTableWindow : WindowBase
{
    /// <summary>At first the best prize stands under the pointer.</summary>
    protected override void OnCreated() => mTable.Disc.Turn = -67.5f;

    public void ShowPrizes(IReadOnlyList<Prize> prizes)
    {
        for (var i = 0; i < prizes.Count; i++) mTable.Show(i, prizes[i]);
        mButtonTurn_Gold.Price.Show(50);
    }
}
