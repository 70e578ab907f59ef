using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>Home screen, shown over the map. Has five pages side by side, which the player changes with the tab bar or a swipe.</summary>
public sealed partial class MainGroupWindow : WindowBase
{
    const int BottomOrder = 0;
    const float SlideSeconds = .3f;

    public static MainGroupWindow? Instance => RunningGame.Find<MainGroupWindow>();

    public MainTab currentTab { get; private set; } = MainTab.home;

    /// <summary>True to ignore taps and the back key, while the map plays its animations and opens windows automatically.</summary>
    public bool IgnoresInput { get => IsBlocked; set => IsBlocked = value; }

    /// <summary>True while no window is open over the home screen, and nothing is moving that the player has to wait for.</summary>
    public bool IsAtRest => !IgnoresInput && PanelHelper.IsOnTop(this);

    float PageWidth => Box.Width;

    protected override void OnCreated()
    {
        mAc_ESC = OnBackKey;
        PanelHelper.Instance?.AllClosed += MapUpkeep.RenewEvents;
        mBottom.Chosen += Select;
        mUI.Attach(new DragListener
        {
            beginDrag = (_, finger) => OnPageBeginDrag(finger),
            onDrag = (_, finger) => OnPageDrag(finger),
            endDrag = (_, finger) => OnPageEndDrag(finger),
        });
    }

    protected override void PopIn() { }

    protected override void OnShown()
    {
        RunningGame.Current.Screen.Resized += LayoutPages;
        RunningGame.Current.Screen.Layout();                 // the page width is known only after the layout
        LayoutPages();
        Every(1, RefreshTeamBadge);
        // events begin and end on any page, but their windows open only over the home page
        Run(OnNewDays(() => IsAtRest, MapUpkeep.RenewEvents));
        Run(OnNewDays(() => IsAtRest && currentTab == MainTab.home, static () => LevelMapLoaded.Instance?.VisitAgain()));
    }

    /// <summary>Calls an action on each new day that begins while the home screen is open, as soon as the condition holds.</summary>
    static IEnumerator<Wait> OnNewDays(Func<bool> canStart, Action start)
    {
        while (true)
        {
            var day = Today();
            yield return Wait.Until(() => Today() != day && canStart());
            start();
        }

        // changes ten seconds after midnight, because some events of the previous day end shortly after midnight
        static DateTime Today() => Clock.Now.AddSeconds(-10).Date;
    }

    protected override void OnHidden() => RunningGame.Current.Screen.Resized -= LayoutPages;

    /// <summary>Places all pages and the tab bar without an animation.</summary>
    void LayoutPages()
    {
        mContent.KillTweens();
        for (var i = 0; i < mSubUI_Base.Length; i++) mSubUI_Base[i].Position.X = (i + 1 - (int)MainTab.home) * PageWidth;
        mContent.Position.X = OffsetOf(currentTab);
        UpdatePageVisibility();
        mBottom.Show(currentTab);
    }

    float OffsetOf(MainTab tab) => (MainTab.home - tab) * PageWidth;

    void UpdatePageVisibility()
    {
        foreach (var page in mSubUI_Base)
            if (MathF.Abs(mContent.Position.X + page.Position.X) < PageWidth || IsHeld(page)) page.Open();
            else page.Close();
    }

    /// <summary>
    /// True while the player drags this page to the side. The page stays active until the end of the drag, even outside the screen, because
    /// a hidden node wouldn't be told how the finger moves.
    /// </summary>
    bool IsHeld(MainGroup_SubUI page) => dragAxis == DragAxis.horizontal && page == CurrentPage;

    // ---- changing the page

    public void ShowShopTab() => Select(MainTab.shop);
    public void ShowTeamTab() => Select(MainTab.team);

    void Select(MainTab tab)
    {
        ChangeTab(tab);
        MoveToPage();
    }

    void ChangeTab(MainTab tab)
    {
        currentTab = tab;
        mBottom.Select(tab);
        PassManager.Instance.SyncStage();
    }

    void MoveToPage()
    {
        mContent.KillTweens();
        mContent.MoveXTo(OffsetOf(currentTab), SlideSeconds).Each(UpdatePageVisibility);
        mBottom.SlideTo(currentTab, SlideSeconds);
    }

    // ---- queries and effects for other classes

    public bool IsHomeOrShopShown() => mHome.Active || mShop.Active;

    /// <summary>Position of the coin counter on the visible page, in stage coordinates. Coins fly there.</summary>
    public Vector2 GetCoinScreenPos()
    {
        var topBar = currentTab == MainTab.shop && mShop.Active ? mShop.mTopBarWidget : mHome.mTopBarWidget;
        return topBar.CoinIcon.OnStage;
    }

    static void OnBackKey()
    {
        if (LevelFilePaths.IsEditorMode) PanelHelper.ShowPanel<DeveloperTimeScaleWindow>();
        else PanelHelper.ShowPanel<ExitConfirmWindow>();
    }

    /// <summary>Fades the screen to black and back. Calls <paramref name="whileBlack"/> in between.</summary>
    public void PlayCoverTransition(Action? whileBlack = null)
    {
        (mBlackCover.Active, mBlackCover.Alpha) = (true, 0);
        new Sequence(this)
            .Append(mBlackCover.FadeTo(1, .5f).Ease(Ease.Linear)).Call(() => whileBlack?.Invoke())
            .Append(mBlackCover.FadeTo(0, .5f).Ease(Ease.Linear)).Call(() => mBlackCover.Active = false);
    }

    /// <summary>Shows on the team tab how many team mates ask for lives, plus one if the player can ask for lives.</summary>
    void RefreshTeamBadge()
    {
        const int firstLevel = 19, mostLives = 9;
        var count = 0;
        if (ProgressManager.Instance.currentLevelIndex >= firstLevel && TeamDataManager.Instance is { HasJoined: true } team)
            count = team.OpenRequests + (team.MayAskForLives && PlayerDataManager.WaitingGifts <= mostLives ? 1 : 0);
        mBottom.ShowTeamBadge(count);
    }
}
