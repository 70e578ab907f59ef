namespace Cubegrove.Game.Events;

/// <summary>
/// Bonus bank after the last stage of the pass. It turns further tickets into coins, which only players with the golden pass get. For all
/// others it has a lock, even when it is open.
/// </summary>
public sealed class BonusBankElement : Element
{
    readonly Button mBG = new("ui/plate-violet");
    readonly Picture mBox = new("pass/bank") { Width = 138 }, mCashLock = new Picture("ui/lock") { Width = 46 }.At(TopRight, over: 6);
    readonly Text mText_Desc = Label(Violet, size: Small).Left();
    readonly Bar mProgress = Bar();
    Tween? pulse;

    /// <summary>Node to which coins fly.</summary>
    public Node CoinTarget => mBox;

    static PassManager Pass => PassManager.Instance;

    public BonusBankElement()
    {
        (Floats, Tall, mText_Desc.Lines) = (true, true, 2);
        Fill(mBG.Wide().Tall().With(
            Row(mBox, Column(
                Golden().Localise("BonusBank"),
                mText_Desc,
                Row(mProgress, Picture("ui/coin", Normal)).Gap(Small).Wide()).Gap(Small).Wide()).Wide(),
            mCashLock));
    }

    protected override void OnCreated()
    {
        mBox.Attach(new Floating(far: 3));
        mBG.Clicked += () => Nearest<PassWindow>()!.OnBankTapped(mBox);
    }

    /// <summary>Shows the state of the bank, which opens when the last stage is complete.</summary>
    /// <param name="coins">Number of coins in the bank. Coins that still have to fly there don't count.</param>
    public void RefreshState(int coins)
    {
        var isOpen = Pass.Stage.IsBonus;
        mText_Desc.Localise(isOpen ? "BonusBank_Text_4" : "BonusBank_Text_2");
        mBox.Light = isOpen ? 1 : .75f;
        mCashLock.Active = !Pass.HasBuy;
        mProgress.Show(coins, PassManager.MaxBankCoins);
    }

    /// <summary>Shakes the bank, lets the phone vibrate, and lets the bar rise to the new number of coins.</summary>
    public void OnCoinArrived(Space overlay, int coins)
    {
        mProgress.Show(coins, PassManager.MaxBankCoins, seconds: 1);
        if (pulse == null) pulse = mBox.ShakeScale(.3f, .3f); else pulse.Restart();
        overlay.Burst("token-lands", on: mBox);
        SoundThrottle.Instance.Play("getCoin", .05f);
        ShakeManager.Instance.Shake();
    }
}
