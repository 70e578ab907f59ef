using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>
/// The way through all levels, from the first at the bottom to the last at the top. It counts in units of its own, 720 across, upwards from its lower end.
/// However long it is, only the few blocks near the view exist.
/// </summary>
public sealed partial class LevelMap : Node
{
    /// <summary>Points count through all blocks; the first ones carry no level.</summary>
    public const int ID_Offset = 40;

    /// <summary>What can be seen: from here, in the fourth block, up to a little beyond the last level.</summary>
    const float Lowest = 4020, AboveLastLevel = 500;
    /// <summary>A level that is looked for stands so far below the top of the view, as a part of its height.</summary>
    const float Focus = .7f;
    const float FocusSeconds = .5f;

    readonly List<MapElement> blocks = MapElement.Lay(ProgressManager.Instance.levels.Count);
    float top;                                               // where the map ends
    Vector2 view;                                            // of the stage
    Tween? scrolling;

    public static LevelMap? Instance => RunningGame.Find<LevelMap>();

    static Screen Screen => RunningGame.Current.Screen;

    /// <summary>Units of the stage for one of the map.</summary>
    float Zoom => view.X / MapShape.Width;

    protected override void OnCreated()
    {
        top = GetLevelPointPosition(ProgressManager.Instance.levels.Count - 1).Y + AboveLastLevel;
        mContent.Camera.Size = (top - Lowest) / 2;
        mContent.Camera.Position.Y = (top + Lowest) / 2;
        mCommingSoon.Position = new(0, top - AboveLastLevel / 2);
        mAinIcon.Tapped += OnAvatarTapped;
        mButtonHomingUp.Clicked += OnHomingButton;
        mButtonHomingDown.Clicked += OnHomingButton;
        mScrollRect.Moved += OnScrolled;
    }

    protected override void OnShown()
    {
        Measure();
        Screen.Layout();                                     // the scroll has to know how long it is, or it glides back
        Screen.Resized += Resize;
        PlayerDataManager.Instance.mAc_Refresh += Refresh;
        Refresh();
    }

    protected override void OnHidden()
    {
        Screen.Resized -= Resize;
        PlayerDataManager.Instance.mAc_Refresh -= Refresh;
    }

    /// <summary>The player's progress was replaced.</summary>
    public void Refresh()
    {
        FocusLevel(animate: false);
        PlaceAvatar();
        RefreshSnowman();
        mAinIcon.RefreshCrowns();
        OnScrolled();
        PlaceBlockEntities();
    }

    /// <summary>What was looked at stays in view.</summary>
    void Resize()
    {
        var focus = top - (mScrollRect.Offset + Focus * view.Y) / Zoom;
        Measure();
        ScrollTo(focus, animate: false);
        OnScrolled();
    }

    void Measure()
    {
        view = Screen.Stage.Size / Screen.PixelsPerUnit;
        length.Height = (top - Lowest) * Zoom;
        ApplySafeArea();
        mEdges.Openings.Clear();
        mEdges.Openings.Add(new(-view.X / 2, -view.Y / 2, view.X, view.Y));
        mScrollRect.Through = Screen.HasSides ? mEdges : null;
    }

    void ApplySafeArea() => (mTop.Pad, mBottom.Pad) = (new(0, 110 + SafeAreaManager.GetTopInset(), 16, 0), new(0, 0, 16, 240 + SafeAreaManager.GetBottomInset()));

    // ---- where things are

    /// <summary>On the map. A level that has no point has the place of the last block before it.</summary>
    public Vector2 GetLevelPointPosition(int level)
    {
        var id = level + ID_Offset;
        var block = blocks.FindLast(block => block.mStartIndex <= id);
        if (block == null) return default;
        var point = id - block.mStartIndex;
        return point < block.Shape.Points.Length ? block.PlaceOf(point) : new(0, block.Top);
    }

    /// <summary>On the stage.</summary>
    public Vector2 GetLevelPointScreenPos(int level) => OnStageAt(GetLevelPointPosition(level));

    Vector2 OnStageAt(Vector2 place) => new(view.X / 2 + place.X * Zoom, (top - place.Y) * Zoom - mScrollRect.Offset);

    // ---- scrolling

    /// <summary>To the level that the player has reached.</summary>
    public void FocusLevel(bool animate) => ScrollTo(GetLevelPointPosition(GamePlay.mGameStatus.mapTargetLevel).Y, animate);

    public void ScrollToLevel(int level) => ScrollTo(GetLevelPointPosition(level).Y, animate: true);

    void ScrollTo(float height, bool animate)
    {
        var to = Math.Clamp((top - height) * Zoom - Focus * view.Y, 0, MathF.Max(0, length.Height - view.Y));
        scrolling?.Kill();
        mScrollRect.Speed = 0;
        if (animate) scrolling = Tween.To(mScrollRect, FocusSeconds, float.Lerp, () => mScrollRect.Offset, offset => mScrollRect.Offset = offset, to).Ease(Ease.OutSine);
        else mScrollRect.Offset = to;
    }

    /// <summary>Blocks near the view come, others go. First they go: the next one of the same shape may need what they leave.</summary>
    void OnScrolled()
    {
        var height = view.Y / Zoom;
        var upper = top - mScrollRect.Offset / Zoom;
        var (from, to) = (upper - 1.1f * height, upper + .1f * height);
        foreach (var look in mEntity_List)
            if (look is { Active: true, Element: { } element } && !IsNear(element)) look.Hide();
        foreach (var block in blocks)
            if (IsNear(block) && mEntity_List[block.mEntity_Index] is var look && !(look.Active && look.Element == block)) look.Show(block);

        foreach (var look in mEntity_List)
            if (look.Active) look.Look(upper - height, upper);
        mSky.View = (upper - height, upper);
        ShowBeside(upper - height, upper);
        var region = MapRegion.At(upper - height / 2);
        mWeather.Show(region);
        mHaze.Tint = mHazeBeside.Tint = region.Ground;
        mCommingSoon.Active = mCommingSoon.Position.Y - 100 < to;
        UpdateHomingButtons(upper, height);

        bool IsNear(MapElement block) => block.Top >= from && block.Bottom <= to;
    }

    /// <summary>The levels on them may have changed.</summary>
    public void PlaceBlockEntities()
    {
        foreach (var look in mEntity_List)
            if (look is { Active: true, Element: { } element }) look.Show(element);
    }
}
