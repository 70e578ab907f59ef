using Cubegrove.Game.Rankings;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows that show a contest for bells as a race of animals, without the contest's milestone prizes.</summary>
public abstract class ZooWindow : ContestWindow
{
    readonly ContestManager contest;
    readonly ZooRunWay mRunWay;

    protected ZooWindow(ContestManager contest, ZooRunWay runWay) : base("ZooMarathon", contest, runWay) =>
        (this.contest, mRunWay) = (contest, runWay);

    protected override void OnShown()
    {
        base.OnShown();
        AnalyticsSdkBridge.TrackEvent("marathon_act", []);
    }

    protected override void Refresh()
    {
        base.Refresh();
        mRunWay.Show(contest.Ranking);
    }
}

/// <summary>Race of animals for the bell contests in September, despite its name. No button opens this window yet.</summary>
public sealed class ChrismasZooWindow : ZooWindow, IHidesCoins
{
    readonly FatherDayPackButton mButtonPack = new();

    public ChrismasZooWindow() : base(CollectActivityManager.Instance, new("zoo/track-snow")) => mHeader.Add(mButtonPack.At(Left, over: 0));

    protected override void Refresh()
    {
        base.Refresh();
        mButtonPack.Active = CollectActivityManager.Instance.IsValid;
    }
}

/// <summary>Race of animals for the bell contest of New Year 2023.</summary>
public sealed class NewYear2023ZooWindow : ZooWindow, IHidesCoins
{
    readonly HomePackButton<MotherDayPackWindow> mButtonPack = new(Packs);

    static MotherDayPackManager Packs => RunningGame.Get<MotherDayPackManager>();

    public NewYear2023ZooWindow() : base(CollectActivityNewYear2023Manager.Instance, new("zoo/track-night"))
    {
        mHeader.Add(mButtonPack.At(Left, over: 0));
        mAc_ESC = static () => { };                          // only the buttons close the window, not the back key
        Attach(new HidesBanner());
    }

    protected override void Refresh()
    {
        base.Refresh();
        mButtonPack.Active = CollectActivityNewYear2023Manager.Instance.IsValid && Packs.GetOffer() != null;
    }
}
