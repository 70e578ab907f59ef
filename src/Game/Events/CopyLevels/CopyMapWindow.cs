using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of the maps of events with levels of their own. <see cref="FatherDayCopyWindow"/> and its neighbours say what differs.</summary>
public abstract class CopyMapWindow : WindowBase
{
    const float LeastWait = .5f;

    readonly CopyLevelManager manager;
    readonly string chestWindow;
    readonly CopyMap mMap;
    /// <summary>Lies on a level of the map, where a bubble points at it.</summary>
    readonly Node mMark = new() { Floats = true, Width = 80, Height = 70 };

    /// <param name="chestWindow">In which its chests are opened.</param>
    /// <param name="above">Stands over the upper end of the map, "below" over its lower one.</param>
    private protected CopyMapWindow(string title, CopyLevelManager manager, MapRegion region, string chestWindow, Node? above = null, Node? below = null) : base(title)
    {
        (this.manager, this.chestWindow) = (manager, chestWindow);
        var time = Countdown.New(manager.GetRemainingSeconds, GameUtils.FormatDaysAndHours);
        Node?[] parts = [time, above, new Node { Tall = true }, below];
        FillScene(mMap = new(manager, region, Choose, Show) { Header = above ?? time }, [.. parts.OfType<Node>()]);
        Add(mMark);
    }

    protected virtual void Choose(LevelInfo level) => PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level));

    void Show(Node level, CopyChest chest)
    {
        mMark.Position = mMark.PositionOn(level);
        Show(mMark, chest.Prize);
    }

    private protected void Show(Node chest, RewardBundle prize) => mBubble.ShowPrizes(chest, prize.ToPrizes());

    protected override void OnShown()
    {
        manager.ReportMapSeen();
        IsBlocked = true;
        Run(ShowPendingChest());
    }

    /// <summary>Whoever comes from a level he has won finds its chest here, once the clouds have gone.</summary>
    IEnumerator<Wait> ShowPendingChest()
    {
        yield return Wait.Seconds(LeastWait);
        yield return Wait.Until(static () => !LoadingWindow.mIsLoading);
        IsBlocked = false;
        mMap.GoOn();
        if (manager.CanClaimPrize) PanelHelper.ShowPanel(chestWindow, window => window.SetOnClosed(OnChestTaken));
    }

    void OnChestTaken()
    {
        Refresh();
        if (!manager.IsValid) Close();
    }

    protected override void Refresh() => mMap.PlaceBlockEntities();
}
