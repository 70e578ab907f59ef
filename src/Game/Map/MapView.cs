using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// A way through levels, seen from above, from the first at the bottom to the last at the top. It counts in units of its own, 720 across, upwards from its lower end.
/// However long it is, only the few blocks near the view exist.
/// </summary>
public abstract partial class MapView : Node
{
    /// <summary>A level that is looked for stands so far below the top of the view, as a part of its height.</summary>
    const float Focus = .7f;
    const float FocusSeconds = .5f;

    readonly MapWay way;
    readonly List<MapElement> blocks;
    readonly float lowest, top;                              // what can be seen
    protected Vector2 view;                                  // of the stage
    Tween? scrolling;

    static Screen Screen => RunningGame.Current.Screen;

    /// <summary>Units of the stage for one of the map.</summary>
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
        Screen.Layout();                                     // the scroll has to know how long it is, or it glides back
        Screen.Resized += Resize;
        ShowSides();
    }

    protected override void OnHidden()
    {
        Screen.Resized -= Resize;
        HideSides();
    }

    /// <summary>Keeps in view what was looked at when the stage changes.</summary>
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
        length.Height = (top - lowest) * Zoom;
        mEdges.Openings.Clear();
        mEdges.Openings.Add(new(-view.X / 2, -view.Y / 2, view.X, view.Y));
        mScrollRect.Through = Screen.HasSides ? mEdges : null;
    }

    // ---- where things are

    /// <summary>On the map; points count through all blocks. One that no block has any more has the place of the last block before it.</summary>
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
        var to = Math.Clamp((top - height) * Zoom - Focus * view.Y, 0, MathF.Max(0, length.Height - view.Y));
        scrolling?.Kill();
        mScrollRect.Speed = 0;
        if (animate) scrolling = Tween.To(mScrollRect, FocusSeconds, float.Lerp, () => mScrollRect.Offset, offset => mScrollRect.Offset = offset, to).Ease(Ease.OutSine);
        else mScrollRect.Offset = to;
    }

    /// <summary>Blocks near the view come, others go. First they go: the next one of the same shape may need what they leave.</summary>
    protected void OnScrolled()
    {
        var height = view.Y / Zoom;
        var upper = top - mScrollRect.Offset / Zoom;
        var (from, to) = (upper - 1.1f * height, upper + .1f * height);
        foreach (var look in mEntity_List)
            if (look is { Active: true, Element: { } element } && !IsNear(element)) look.Hide();
        var middle = blocks[0];
        foreach (var block in blocks)
        {
            if (block.Bottom <= upper - height / 2) middle = block;
            if (IsNear(block) && mEntity_List[block.mEntity_Index] is var look && !(look.Active && look.Element == block)) look.Show(block);
        }

        foreach (var look in mEntity_List)
            if (look.Active) look.Look(upper - height, upper);
        mSky.View = (upper - height, upper);
        ShowBeside(upper - height, upper);
        mWeather.Show(middle.Region);
        mHaze.Tint = mHazeBeside.Tint = middle.Ground;
        Look(upper, height);

        bool IsNear(MapElement block) => block.Top >= from && block.Bottom <= to;
    }

    /// <summary>Called whenever the view has moved: for what depends on where one looks.</summary>
    /// <param name="upper">Up to there the map is seen.</param>
    protected virtual void Look(float upper, float height) { }

    /// <summary>The levels on them may have changed.</summary>
    public void PlaceBlockEntities()
    {
        foreach (var look in mEntity_List)
            if (look is { Active: true, Element: { } element }) look.Show(element);
    }
}
