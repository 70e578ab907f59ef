namespace Cubegrove.Game.Events;

partial class LavaActivityStartWindow
{
    readonly Text mTextDesc = Paragraph(size: Large);
    readonly Picture mLoading = Picture("ui/restore", Large);
    readonly TextButton mButtonStart = Button(Green, "Start", size: Large), mStart_Disable = Button(Grey, "Start", size: Large);

    public LavaActivityStartWindow() : base("LavaTittle") => Fill(
        new Picture("lava/invitation") { Width = 500 },
        Plate(Violet, Label(Violet, "LavaAwardDesc", Large).Wide(), Picture("ui/coin"), Golden(Huge).Show(LavaActivityManager.SharedCoins)),
        mTextDesc,
        Countdown.New(SecondsLeft),
        Buttons(mButtonStart, mStart_Disable, mLoading));
}

/// <summary>Invites the player to cross the lava. After a lost run it shows how long the player has to wait for the next one.</summary>
public sealed partial class LavaActivityStartWindow : WindowBase
{
    static LavaActivityManager Lava => LavaActivityManager.Instance;

    static bool HasToWait => Lava.GetCooldownSeconds() >= 0;
    static int SecondsLeft() => HasToWait ? Lava.GetCooldownSeconds() : Lava.GetRemainingSeconds();

    protected override void OnCreated()
    {
        mLoading.Attach(new LoadingRotate());
        mStart_Disable.IgnoresTaps = true;
        mButtonStart.OnTap(() => Run(Begin()));
    }

    protected override void OnShown()
    {
        mLoading.Active = false;
        Every(1, ShowState);
    }

    void ShowState()
    {
        Lava.Renew();                                        // the day may end while the window is open
        (mButtonStart.Active, mStart_Disable.Active) = (!HasToWait && !mLoading.Active, HasToWait);
        if (HasToWait) mTextDesc.Localise("LavaDisableDesc"); else mTextDesc.Localise("LavaDesc", LavaActivityManager.Stages);
    }

    /// <summary>Starts the run before closing the window, because closing it shows the participants of a new run.</summary>
    IEnumerator<Wait> Begin()
    {
        (mButtonStart.Active, mLoading.Active) = (false, true);
        yield return Wait.Seconds(.3f);
        Lava.StartRun();
        Active = false;
    }
}
