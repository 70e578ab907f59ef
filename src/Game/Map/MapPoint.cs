using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Map;

/// <summary>Round button of a level on a map. Shows whether the level is locked, and the player's stars.</summary>
public abstract partial class MapPoint : Sheet
{
    public const string Locked = "map/point-locked";

    protected LevelInfo? Level { get; private set; }
    bool isLocked;

    protected override void OnCreated()
    {
        mBG.Clicked += OnTapped;
        mTreasureBox.Clicked += OnTapped;
    }

    protected virtual bool HasStars => true;

    /// <summary>Shows the level that belongs to a point of the map, or nothing if there is none.</summary>
    /// <param name="slot">Zero-based number of the point, counted from the lower end of the map.</param>
    public abstract void Refresh(int slot);

    /// <param name="level">Null for a point without a level.</param>
    /// <param name="look">Image of the button.</param>
    /// <param name="hasPrize">True to show a chest in place of the button.</param>
    protected void Show(LevelInfo? level, string look, bool isCurrent, bool hasPrize)
    {
        var wasLocked = Level != null && Level == level && isLocked;
        (Level, isLocked) = (level, look == Locked);
        Active = level != null;
        if (level == null) return;

        isCurrent &= !isLocked;
        (mTreasureBox.Active, mBG.Active) = (hasPrize, !hasPrize);
        mBG.Image = ForFestival(look);
        (mStars.Active, mGlow.Active) = (HasStars && !isLocked && !isCurrent, isCurrent);
        (mTextName.Position.Y, mStars.Position.Y) = hasPrize ? (-26, -28) : (0, 0);
        mTextName.Show(level.displayName);
        if (wasLocked && isCurrent) PlayUnlock();
        mStars.Image = level.stars switch { 0 => "map/stars-0", 1 => "map/stars-1", 2 => "map/stars-2", _ => "map/stars-3" };
    }

    /// <summary>Returns the image that a running festival shows in place of this one.</summary>
    protected virtual string ForFestival(string image) => image;

    void PlayUnlock()
    {
        mBG.Scale = new(.4f);
        mBG.ScaleTo(1, .5f).Ease(Ease.OutBack);
        var light = Overlay();
        Add(light.With(new Effect("level-opens")));
        light.Destroy(after: 2);
    }

    void OnTapped()
    {
        if (isLocked) OnLockedTapped();
        else
        {
            PlayClick();
            Choose(Level!);
        }
    }

    protected virtual void OnLockedTapped() => this.Wiggle();

    /// <summary>Called when a level that can be played is tapped.</summary>
    protected abstract void Choose(LevelInfo level);

    protected override void OnUpdate()
    {
        if (!mGlow.Active) return;                           // only the current level glows
        var pulse = (float)Math.Sin(Clock.Time * 3);
        (mGlow.Scale, mGlow.Alpha) = (new Vector2(1 + .08f * pulse), .75f + .25f * pulse);
    }
}
