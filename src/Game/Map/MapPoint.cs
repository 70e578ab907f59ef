using System.Numerics;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Map;

/// <summary>One level on a way. It shows what the player has reached there, and a tap leads into it.</summary>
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

    /// <param name="slot">Points count through all blocks.</param>
    public abstract void Refresh(int slot);

    /// <param name="level">Some points carry none.</param>
    /// <param name="hasPrize">A chest takes its place.</param>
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

    /// <summary>For a festival it may wear something else.</summary>
    protected virtual string Dress(string look) => look;

    /// <summary>The way has come here.</summary>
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

    /// <summary>A level that may be played.</summary>
    protected abstract void Choose(LevelInfo level);

    /// <summary>The one to be played next breathes.</summary>
    protected override void OnUpdate()
    {
        if (!mGlow.Active) return;
        var breath = (float)Math.Sin(Clock.Time * 3);
        (mGlow.Scale, mGlow.Alpha) = (new Vector2(1 + .08f * breath), .75f + .25f * breath);
    }
}
