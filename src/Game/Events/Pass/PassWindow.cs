namespace Cubegrove.Game.Events;

/// <summary>The season's pass: tickets lead from stage to stage, and each has a prize for everybody and one for those who have the golden pass.</summary>
[Draft]
public sealed partial class PassWindow : WindowBase
{
    protected override void OnCreated()
    {
        mCrest.Attach(new Floating(far: 5));
        mButtonBuy.Attach(new FreeAnimation());
    }

    public void Show(IReadOnlyList<PassRow> rows, int stage, int tickets, int of, int savedCoins, bool isGolden)
    {
        (mButtonBuy.Active, mHasBuy.Active) = (!isGolden, isGolden);
        mTextStage.Show(stage);
        mProgressFG.Show(tickets, of);
        mScrollRect.onInitializeItem = (row, place) =>
        {
            if (place == rows.Count) row.ShowBank(savedCoins, isGolden); else row.Show(rows[place], stage, isGolden);
        };
        mScrollRect.RefreshList(rows.Count + 1);
        RunningGame.Current.Screen.Layout();
        mScrollRect.ScrollTo(stage);
    }
}
