using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// Scrollable map of levels seen from above, with the first level at the bottom. It consists of blocks (<see cref="MapElement"/>), of which
/// only the visible ones have nodes. Positions are in map units: the map is 720 units wide, and heights are measured from its lower end.
/// </summary>
public abstract partial class MapView : Node
{
    /// <summary>Where a level appears after scrolling to it: 0 is the top of the view, 1 the bottom.</summary>
    const float Focus = .7f;
    const float FocusSeconds = .5f;

    readonly MapWay way;
    readonly List<MapElement> blocks;
    readonly float lowest, top;                              // ends of the visible map, in map units
    protected Vector2 view;                                  // size of the stage
    Tween? scrolling;

    static Screen Screen => RunningGame.Current.Screen;

    /// <summary>Number of stage units for each map unit.</summary>
    float Zoom => view.X / MapShape.Width;

    protected override void OnCreated()
    {
        mContent.Camera.Size = (top - lowest) / 2;
        mContent.Camera.Position.Y = (top + lowest) / 2;
        mScrollRect.Moved += OnScrolled;
    }

    protected override void OnShown()
    {
        Measure();
        Screen.Layout();                                     // without a scroll range the map would glide back to its start
        Screen.Resized += Resize;
        ShowSides();
    }

    protected override void OnHidden()
    {
        Screen.Resized -= Resize;
        HideSides();
    }

    /// <summary>Keeps the same part of the map in view when the size of the stage has changed.</summary>
    void Resize()
    {
        var focus = top - (mScrollRect.Offset + Focus * view.Y) / Zoom;
        Measure();
        ScrollTo(focus, animate: false);
        OnScrolled();
    }

    protected virtual void Measure()
    {
        view = Screen.Stage.Size / Screen.PixelsPerUnit;
        scrollRange.Height = (top - lowest) * Zoom;
        mEdges.Openings.Clear();
        mEdges.Openings.Add(new(-view.X / 2, -view.Y / 2, view.X, view.Y));
        mScrollRect.Through = Screen.HasSides ? mEdges : null;
    }

    // ---- positions

    /// <summary>Returns the position of a point in map units. For a point that doesn't exist, this is the upper end of the map.</summary>
    protected Vector2 PlaceOf(int id) => PlaceOf(blocks, id);

    protected static Vector2 PlaceOf(List<MapElement> blocks, int id)
    {
        var block = blocks.FindLast(block => block.mStartIndex <= id);
        if (block == null) return default;
        var point = id - block.mStartIndex;
        return point < block.Shape.Points.Length ? block.PlaceOf(point) : new(0, block.Top);
    }

    protected Vector2 OnStageAt(Vector2 place) => new(view.X / 2 + place.X * Zoom, (top - place.Y) * Zoom - mScrollRect.Offset);

    // ---- scrolling

    protected void ScrollTo(float height, bool animate)
    {
        var to = Math.Clamp((top - height) * Zoom - Focus * view.Y, 0, MathF.Max(0, scrollRange.Height - view.Y));
        scrolling?.Kill();
        mScrollRect.Speed = 0;
        if (!animate)
        {
            mScrollRect.Offset = to;
            return;
        }
        scrolling = Tween.To(mScrollRect, FocusSeconds, float.Lerp, () => mScrollRect.Offset, offset => mScrollRect.Offset = offset, to);
        scrolling.Ease(Ease.OutSine);
    }

    /// <summary>
    /// Shows the blocks in and near the view. First hides those that have left it, because their nodes are reused for other blocks of the
    /// same shape.
    /// </summary>
    protected void OnScrolled()
    {
        var height = view.Y / Zoom;
        var upper = top - mScrollRect.Offset / Zoom;
        var (from, to) = (upper - 1.1f * height, upper + .1f * height);
        foreach (var node in mEntity_List)
            if (node is { Active: true, Element: { } element } && !IsNear(element)) node.Hide();
        var middle = blocks[0];
        foreach (var block in blocks)
        {
            if (block.Bottom <= upper - height / 2) middle = block;
            if (IsNear(block) && mEntity_List[block.mEntity_Index] is var node && !(node.Active && node.Element == block)) node.Show(block);
        }

        foreach (var node in mEntity_List)
            if (node.Active) node.HideOutside(upper - height, upper);
        mOverlay.View = (upper - height, upper);
        ShowBeside(upper - height, upper);
        mWeather.Show(middle.Region);
        mHaze.Tint = mHazeBeside.Tint = middle.Ground;
        OnViewMoved(upper, height);

        bool IsNear(MapElement block) => block.Top >= from && block.Bottom <= to;
    }

    /// <summary>Called when another part of the map has become visible.</summary>
    /// <param name="upper">Upper end of the visible part, in map units.</param>
    /// <param name="height">Height of the visible part, in map units.</param>
    protected virtual void OnViewMoved(float upper, float height) { }

    /// <summary>Updates the levels on all visible blocks.</summary>
    public void UpdateLevels()
    {
        foreach (var node in mEntity_List)
            if (node is { Active: true, Element: { } element }) node.Show(element);
    }
}
