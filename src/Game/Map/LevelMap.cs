using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Map with all levels of the game.</summary>
public sealed partial class LevelMap : MapView
{
    /// <summary>Number of points at the lower end of the map that have no level. The level with index n lies on point n + 40.</summary>
    public const int ID_Offset = 40;

    /// <summary>Lower end of the visible map, and height of the map above the last level. In map units.</summary>
    const float Lowest = 4020, AboveLastLevel = 500;

    /// <summary>Height that the home screen leaves free at the lower right for the buttons that scroll back to the avatar.</summary>
    public const float HomingHeight = 104;

    static int LastLevel => ProgressManager.Instance.levels.Count - 1;

    public static LevelMap? Instance => RunningGame.Find<LevelMap>();

    protected override void OnCreated()
    {
        base.OnCreated();
        mCommingSoon.Position = new(0, GetLevelPointPosition(LastLevel).Y + AboveLastLevel / 2);
        mAinIcon.Tapped += OnAvatarTapped;
        mButtonHomingUp.Clicked += OnHomingButton;
        mButtonHomingDown.Clicked += OnHomingButton;
    }

    protected override void OnShown()
    {
        base.OnShown();
        PlayerDataManager.Instance.mAc_Refresh += Refresh;
        Refresh();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        PlayerDataManager.Instance.mAc_Refresh -= Refresh;
    }

    /// <summary>Updates the whole map, for example after progress from another device has been loaded.</summary>
    public void Refresh()
    {
        FocusLevel(animate: false);
        PlaceAvatar();
        RefreshSnowman();
        mAinIcon.RefreshCrowns();
        OnScrolled();
        UpdateLevels();
    }

    protected override void Measure()
    {
        base.Measure();
        mBottom.Pad = new(0, 0, 16, TabBar.ReservedHeight + SafeAreaManager.GetBottomInset());
    }

    /// <summary>Returns the position of a level in map units. For a level that doesn't exist, this is the upper end of the map.</summary>
    public Vector2 GetLevelPointPosition(int level) => PlaceOf(level + ID_Offset);

    /// <summary>Returns the position of a level in stage coordinates.</summary>
    public Vector2 GetLevelPointScreenPos(int level) => OnStageAt(GetLevelPointPosition(level));

    /// <summary>Scrolls to the level that the player has reached.</summary>
    public void FocusLevel(bool animate) => ScrollTo(GetLevelPointPosition(GamePlay.mGameStatus.mapTargetLevel).Y, animate);

    public void ScrollToLevel(int level) => ScrollTo(GetLevelPointPosition(level).Y, animate: true);

    protected override void OnViewMoved(float upper, float height)
    {
        mCommingSoon.Active = mCommingSoon.Position.Y - 100 < upper + .1f * height;
        UpdateHomingButtons(upper, height);
    }
}
