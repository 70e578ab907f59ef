using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Scrolling map of an event with levels of its own.</summary>
sealed class CopyMap : MapView
{
    /// <summary>Levels fade out over this distance before they reach the header.</summary>
    const float FadeDistance = 30;
    const float LevelRadius = 36;

    readonly CopyLevelManager manager;
    readonly List<CopyLevelElement> levels;
    readonly MapAvatar mAinIcon = new() { Order = MapLand.Above };

    /// <param name="choose">Called when the player wants to play a level.</param>
    /// <param name="preview">Called when the player taps the chest of a locked level. Shows what is in the chest.</param>
    public CopyMap(CopyLevelManager manager, MapRegion region, Action<LevelInfo> choose, Action<Node, CopyChest> preview)
        : this(manager, CopyPath.Build(manager.Levels.Count, region), [], choose, preview) { }

    CopyMap(
        CopyLevelManager manager, List<MapElement> blocks, List<CopyLevelElement> levels,
        Action<LevelInfo> choose, Action<Node, CopyChest> preview)
        : base(blocks[0].Way, blocks, 0, blocks[^1].Top, () =>
        {
            levels.Add(new(manager, choose, preview));
            return levels[^1];
        }, lessHaze: 170)
    {
        (this.manager, this.levels) = (manager, levels);
        mAinIcon.Tapped += () =>
        {
            PlayClick();
            if (manager.Levels.ElementAtOrDefault(manager.CurrentLevelIndex) is { } level) choose(level);
        };
        mContent.Add(mAinIcon);
    }

    /// <summary>Lowest control over the upper end of the map. Levels fade out when they come close to it.</summary>
    public Node? Header { private get; set; }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Header == null) return;
        var edge = Header.OnStage.Y + Header.Box.Height / 2 + LevelRadius;
        foreach (var level in levels) level.Alpha = Math.Clamp((level.OnStage.Y - edge) / FadeDistance, 0, 1);
    }

    protected override void OnShown()
    {
        base.OnShown();
        ScrollTo(PlaceOf(manager.CurrentLevelIndex).Y, animate: false);
        OnScrolled();
        var seen = Math.Min(manager.SeenLevelIndex ?? int.MaxValue, manager.CurrentLevelIndex);
        mAinIcon.Position = PlaceOf(seen);
        mAinIcon.KeepClearOf(PlaceOf(seen + 1));
        mAinIcon.Active = seen < manager.Levels.Count;
    }

    /// <summary>Moves the player's portrait to the current level if he has won levels since the map was last shown.</summary>
    public void WalkToCurrentLevel()
    {
        var current = manager.CurrentLevelIndex;
        if (manager.SeenLevelIndex < current)
            mAinIcon.WalkTo(PlaceOf(current), PlaceOf(current + 1), () => mAinIcon.Active = current < manager.Levels.Count);
        manager.SeenLevelIndex = current;
    }
}

/// <summary>Path of the levels on the maps of these events. It is put together from blocks.</summary>
static class CopyPath
{
    const float Height = 1100;

    /// <summary>Blocks without levels, which leave room for the controls over the lower and the upper end of the map.</summary>
    static readonly MapShape Beginning = new(0, 170), End = new(0, 300);

    /// <summary>Blocks for long paths, with ten levels each, and for short ones, with eight each. A block fits on the screen.</summary>
    static readonly MapShape[]
        Long = [new(10, Height, 205, -130, -205, 120), new(10, Height, -190, 165, 190, -150), new(10, Height, 200, 60, -200, -60)],
        Short = [new(8, Height, 205, -80, -200), new(8, Height, -200, 100, 190)];

    public static List<MapElement> Build(int levels, MapRegion region)
    {
        var way = new MapWay([Beginning, .. levels > 16 ? Long : Short, End], region);
        var blocks = new List<MapElement> { new(0, 0, 0, 0) { Way = way } };
        while (blocks.Count < way.Shapes.Count) blocks.Add(blocks[^1].Next);
        return blocks;
    }
}

/// <summary>Level on the map of an event. A chest that isn't opened yet is shown in its place.</summary>
sealed class CopyLevelElement(CopyLevelManager manager, Action<LevelInfo> choose, Action<Node, CopyChest> preview) : MapPoint
{
    /// <summary>Chest of this level; null if it has none, or if the chest was opened.</summary>
    CopyChest? chest;

    protected override bool HasStars => manager.CountsStars;

    public override void Refresh(int slot)
    {
        var (level, current) = (manager.Levels.ElementAtOrDefault(slot), slot == manager.CurrentLevelIndex);
        chest = manager.IsValid ? manager.Chests.Skip(manager.ChestsTaken).FirstOrDefault(chest => chest.Level == slot) : null;
        var look = level == null || slot > manager.CurrentLevelIndex ? Locked : LevelPoint.LookOf(level.difficulty, current);
        Show(level, look, current, hasPrize: chest != null);
    }

    /// <summary>Shows what is in the chest, if there is one.</summary>
    protected override void OnLockedTapped()
    {
        if (chest == null) base.OnLockedTapped();
        else
        {
            PlayClick();
            preview(this, chest);
        }
    }

    protected override void Choose(LevelInfo level) => choose(level);
}
