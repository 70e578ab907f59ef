using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Map;

/// <summary>Level on a map. Shows its state and stars, and starts the level when tapped.</summary>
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

    /// <summary>Shows the level that lies on a point.</summary>
    /// <param name="slot">Number of the point, counted through all blocks.</param>
    public abstract void Refresh(int slot);

    /// <param name="level">Null for a point without a level.</param>
    /// <param name="hasPrize">True if a chest is shown in place of the level.</param>
    protected void Show(LevelInfo? level, string look, bool isCurrent, bool hasPrize)
    {
        var wasLocked = Level != null && Level == level && isLocked;
        (Level, isLocked) = (level, look == Locked);
        Active = level != null;
        if (level == null) return;

        isCurrent &= !isLocked;
        (mTreasureBox.Active, mBG.Active) = (hasPrize, !hasPrize);
        mBG.Image = Dress(look);
        (mStars.Active, mGlow.Active) = (HasStars && !isLocked && !isCurrent, isCurrent);
        (mTextName.Position.Y, mStars.Position.Y) = hasPrize ? (-26, -28) : (0, 0);
        mTextName.Show(level.displayName);
        if (wasLocked && isCurrent) Open();
        mStars.Image = level.stars switch { 0 => "map/stars-0", 1 => "map/stars-1", 2 => "map/stars-2", _ => "map/stars-3" };
    }

    /// <summary>Returns the image to show for an image of the ordinary map. Festivals replace some of them.</summary>
    protected virtual string Dress(string look) => look;

    /// <summary>Animates a level that has just been unlocked.</summary>
    void Open()
    {
        mBG.Scale = new(.4f);
        mBG.ScaleTo(1, .5f).Ease(Ease.OutBack);
        var light = Sky();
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

    /// <summary>Lets the glow of the current level pulsate.</summary>
    protected override void OnUpdate()
    {
        if (!mGlow.Active) return;
        var pulse = (float)Math.Sin(Clock.Time * 3);
        (mGlow.Scale, mGlow.Alpha) = (new Vector2(1 + .08f * pulse), .75f + .25f * pulse);
    }
}
