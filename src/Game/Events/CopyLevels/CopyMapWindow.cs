using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows with the map of an event that has levels of its own, such as <see cref="FatherDayCopyWindow"/>.</summary>
public abstract class CopyMapWindow : WindowBase
{
    /// <summary>Shortest time for which the player's portrait stays in its old place, so that the player sees it move.</summary>
    const float MinWaitSeconds = .5f;

    readonly CopyLevelManager manager;
    readonly string chestWindow;
    readonly CopyMap mMap;
    /// <summary>Invisible node that is placed over a level of the map, so that a bubble can point at it.</summary>
    readonly Node mMark = new() { Floats = true, Width = 80, Height = 70 };

    /// <param name="chestWindow">Name of the window in which chests are opened.</param>
    /// <param name="above">Control over the upper end of the map.</param>
    /// <param name="below">Control over the lower end of the map.</param>
    private protected CopyMapWindow(
        string title, CopyLevelManager manager, MapRegion region, string chestWindow, Node? above = null, Node? below = null) : base(title)
    {
        (this.manager, this.chestWindow) = (manager, chestWindow);
        var time = Countdown.New(manager.GetRemainingSeconds, GameUtils.FormatTimeLeftWithHours);
        Node?[] parts = [time, above, new Node { Tall = true }, below];
        FillScene(mMap = new(manager, region, ChooseIfOpen, Show) { Header = above ?? time }, [.. parts.OfType<Node>()]);
        Add(mMark);
    }

    /// <summary>The map can still be open after the end, when levels would cost lives but bring no chest.</summary>
    void ChooseIfOpen(LevelInfo level)
    {
        if (manager.IsRunning) Choose(level); else SimpleInfoTipWindow.Tell("ActivityIsEnd");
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
        Refresh();
        IsBlocked = true;
        Run(ShowProgress());
    }

    /// <summary>
    /// Waits until the loading screen is gone. Then moves the player's portrait to a new level, and opens the window of the chest that the
    /// player has won.
    /// </summary>
    IEnumerator<Wait> ShowProgress()
    {
        yield return Wait.Seconds(MinWaitSeconds);
        yield return Wait.Until(static () => !LoadingWindow.mIsLoading);
        IsBlocked = false;
        mMap.WalkToCurrentLevel();
        if (manager.CanClaimPrize) PanelHelper.ShowPanel(chestWindow, window => window.SetOnClosed(OnChestTaken));
    }

    void OnChestTaken()
    {
        Refresh();
        if (!manager.IsValid) Close();
    }

    protected override void Refresh() => mMap.UpdateLevels();
}
