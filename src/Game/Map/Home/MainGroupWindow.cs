using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>The home screen: five pages beside each other over the map, and the bar that leads from one to the next. A swipe does, too.</summary>
public sealed partial class MainGroupWindow : WindowBase
{
    const int UnderAll = 0;
    const float SlideSeconds = .3f;

    public static MainGroupWindow? Instance => RunningGame.Find<MainGroupWindow>();

    public MainTab currentTab { get; private set; } = MainTab.home;

    /// <summary>While the map shows what was won, and windows open by themselves: nothing here can be touched, and the back key does nothing.</summary>
    public bool IsShut { get => IsBlocked; set => IsBlocked = value; }

    float PageWidth => Box.Width;

    protected override void OnCreated()
    {
        mAc_ESC = OnBackKey;
        mBottom.Chosen += Select;
        mUI.Attach(new DragListener { beginDrag = (_, finger) => OnPageBeginDrag(finger), onDrag = (_, finger) => OnPageDrag(finger), endDrag = (_, finger) => OnPageEndDrag(finger) });
    }

    protected override void PopIn() { }

    protected override void OnShown()
    {
        RunningGame.Current.Screen.Resized += LayoutPages;
        RunningGame.Current.Screen.Layout();                 // the pages have to know how wide they are
        LayoutPages();
        Every(1, RefreshTeamBadge);
        Run(AwaitMidnight());
    }

    /// <summary>Whoever is still here when a day begins finds what it brings, as if he had just come. What lies over this window is closed first.</summary>
    IEnumerator<Wait> AwaitMidnight()
    {
        while (true)
        {
            var day = Today();
            yield return Wait.Until(() => Today() != day && !IsShut && PanelHelper.IsOnTop(this));
            MapUpkeep.BeginDay();
        }

        static DateTime Today() => Clock.Now.AddSeconds(-10).Date;           // some events of the day before end a moment after midnight
    }

    protected override void OnHidden() => RunningGame.Current.Screen.Resized -= LayoutPages;

    /// <summary>Everything at its place, at once.</summary>
    void LayoutPages()
    {
        mContent.KillTweens();
        for (var i = 0; i < mSubUI_Base.Length; i++) mSubUI_Base[i].Position.X = (i + 1 - (int)MainTab.home) * PageWidth;
        mContent.Position.X = PlaceOf(currentTab);
        UpdatePageVisibility();
        mBottom.Show(currentTab);
    }

    float PlaceOf(MainTab tab) => (MainTab.home - tab) * PageWidth;

    void UpdatePageVisibility()
    {
        foreach (var page in mSubUI_Base)
            if (MathF.Abs(mContent.Position.X + page.Position.X) < PageWidth || IsHeld(page)) page.Open();
            else page.Close();
    }

    /// <summary>However far it was pulled: what the finger has caught there hears of its release.</summary>
    bool IsHeld(MainGroup_SubUI page) => dragAxis == DragAxis.horizontal && page == CurrentPage;

    // ---- from page to page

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
        mContent.MoveXTo(PlaceOf(currentTab), SlideSeconds).Each(UpdatePageVisibility);
        mBottom.SlideTo(currentTab, SlideSeconds);
    }

    // ---- what others ask

    public bool IsHomeOrShopShown() => mHome.Active || mShop.Active;

    /// <summary>Where coins are counted on the page that is seen.</summary>
    public Vector2 GetCoinScreenPos() => (currentTab == MainTab.shop && mShop.Active ? mShop.mTopBarWidget : mHome.mTopBarWidget).CoinIcon.OnStage;

    static void OnBackKey()
    {
        if (LevelFilePaths.IsEditorMode) PanelHelper.ShowPanel<DeveloperTimeScaleWindow>();
        else PanelHelper.ShowPanel<ExitConfirmWindow>();
    }

    /// <summary>Everything grows dark and light again; the call comes in between.</summary>
    public void PlayCoverTransition(Action? done = null)
    {
        (mBlackCover.Active, mBlackCover.Alpha) = (true, 0);
        new Sequence(this)
            .Append(mBlackCover.FadeTo(1, .5f).Ease(Ease.Linear)).Call(() => done?.Invoke())
            .Append(mBlackCover.FadeTo(0, .5f).Ease(Ease.Linear)).Call(() => mBlackCover.Active = false);
    }

    /// <summary>Team mates who ask for help, and one more if the player may ask for lives.</summary>
    void RefreshTeamBadge()
    {
        const int firstLevel = 19, mostLives = 9;
        var count = 0;
        if (ProgressManager.Instance.currentLevelIndex >= firstLevel && TeamDataManager.Instance is { HasJoined: true } team)
            count = team.OpenRequests + (team.MayAskForLives && PlayerDataManager.WaitingGifts <= mostLives ? 1 : 0);
        mBottom.ShowTeamBadge(count);
    }
}
