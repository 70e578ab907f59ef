namespace Cubegrove.Game.Events;

/// <summary>At the weekend won levels bring keys, and ten of them open a chest.</summary>
[Draft]
public sealed partial class KeyActivityWindow : WindowBase
{
    const int Keys = 10;

    public void Show(int keys)
    {
        var isFull = keys >= Keys;
        (mButtonClaim.Active, mButtonContinue.Active, mButtonClose.Active) = (isFull, !isFull, !isFull);
        mTextProgress.Show($"{keys}/{Keys}");
        mProgressFG.Fill = 0;
        mProgressFG.FillTo(Math.Min(1, keys / (float)Keys), .8f).Delay(.3f);
        if (isFull && chest.Get<FreeAnimation>() == null) chest.Attach(new FreeAnimation());
    }
}
