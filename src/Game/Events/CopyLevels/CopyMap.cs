using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>The way of an event through a land of its own.</summary>
sealed class CopyMap : MapView
{
    /// <summary>Levels fade over that way before they come below what stands over the map.</summary>
    const float FadesOver = 30, HalfLevel = 36;

    readonly CopyLevelManager manager;
    readonly List<CopyLevelElement> levels;
    readonly MapAvatar mAinIcon = new() { Order = MapLand.Above };

    /// <param name="choose">A level is to be played.</param>
    /// <param name="look">At what is in the chest of a level that is still locked.</param>
    public CopyMap(CopyLevelManager manager, MapRegion region, Action<LevelInfo> choose, Action<Node, CopyChest> look)
        : this(manager, CopyWay.Lay(manager.Levels.Count, region), [], choose, look) { }

    CopyMap(CopyLevelManager manager, List<MapElement> blocks, List<CopyLevelElement> levels, Action<LevelInfo> choose, Action<Node, CopyChest> look)
        : base(blocks[0].Way, blocks, 0, blocks[^1].Top, () =>
        {
            levels.Add(new(manager, choose, look));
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

    /// <summary>The lowest of what stands over its upper end.</summary>
    public Node? Header { private get; set; }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Header == null) return;
        var edge = Header.OnStage.Y + Header.Box.Height / 2 + HalfLevel;
        foreach (var level in levels) level.Alpha = Math.Clamp((level.OnStage.Y - edge) / FadesOver, 0, 1);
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

    /// <summary>To the level that was reached since the map was last seen.</summary>
    public void GoOn()
    {
        var current = manager.CurrentLevelIndex;
        if (manager.SeenLevelIndex < current) mAinIcon.WalkTo(PlaceOf(current), PlaceOf(current + 1), () => mAinIcon.Active = current < manager.Levels.Count);
        manager.SeenLevelIndex = current;
    }
}

/// <summary>How the ways of events wind.</summary>
static class CopyWay
{
    const float Height = 1100;

    /// <summary>Without levels: below the first and above the last one there is room for what stands over the map.</summary>
    static readonly MapShape Beginning = new(0, 170), End = new(0, 300);

    /// <summary>Ten levels and the chest are seen at once.</summary>
    static readonly MapShape[]
        Long = [new(10, Height, 205, -130, -205, 120), new(10, Height, -190, 165, 190, -150), new(10, Height, 200, 60, -200, -60)],
        Short = [new(8, Height, 205, -80, -200), new(8, Height, -200, 100, 190)];

    public static List<MapElement> Lay(int levels, MapRegion region)
    {
        var way = new MapWay([Beginning, .. levels > 16 ? Long : Short, End], region);
        var blocks = new List<MapElement> { new(0, 0, 0, 0) { Way = way } };
        while (blocks.Count < way.Shapes.Count) blocks.Add(blocks[^1].Next);
        return blocks;
    }
}

/// <summary>A level of the event. Where a chest waits, it takes the level's place until it is opened.</summary>
sealed class CopyLevelElement(CopyLevelManager manager, Action<LevelInfo> choose, Action<Node, CopyChest> look) : MapPoint
{
    CopyChest? chest;

    protected override bool HasStars => manager.CountsStars;

    public override void Refresh(int slot)
    {
        var (level, current) = (manager.Levels.ElementAtOrDefault(slot), slot == manager.CurrentLevelIndex);
        chest = manager.IsValid ? manager.Chests.Skip(manager.ChestsTaken).FirstOrDefault(chest => chest.Level == slot) : null;
        Show(level, level == null || slot > manager.CurrentLevelIndex ? Locked : LevelPoint.LookOf(level.difficulty, current), current, hasPrize: chest != null);
    }

    /// <summary>Who can't come to a chest yet may look what is in it.</summary>
    protected override void OnLockedTapped()
    {
        if (chest == null) base.OnLockedTapped();
        else
        {
            PlayClick();
            look(this, chest);
        }
    }

    protected override void Choose(LevelInfo level) => choose(level);
}
