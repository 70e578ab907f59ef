using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// What a finger pushes, lifts or turns. Each lies along its own upward axis. While one moves, it holds the story: nobody sets out, and
/// some of the other sticks refuse.
/// </summary>
public abstract class Stick : Node
{
    public const float Thick = .3f;

    /// <summary>What is seen of it: that breathes and shakes, while the stick itself stays where it is.</summary>
    protected readonly Node mGroup = new();
    Tween? mPulse;

    /// <param name="picture">Its ends keep their shape.</param>
    /// <param name="middle">How far from its position, upwards, the middle lies.</param>
    protected Stick(string picture, float length, float middle = 0, float thick = Thick)
    {
        Add(mGroup.With(new Sprite(picture) { Position = new(0, middle), Size = new Vector2(PictureWidth, length) }));
        Solid = Attach(new Solid(SolidLayer.Stick, new(thick, length)) { Middle = new(0, middle) });
    }

    const float PictureWidth = .56f;

    protected Solid Solid { get; }
    protected Story Story => Nearest<Story>()!;

    /// <summary>Its move or turn runs. Others may set it too: then the stick is locked.</summary>
    public bool IsMoving;

    public float DistanceTo(Vector2 point) => Solid.DistanceTo(point);

    // ---- what the finger does, in units of the stage, upwards

    public virtual void OnPressed() { }
    /// <param name="swipe">How far the finger went; nothing for a tap.</param>
    /// <param name="from">Where in the story it was pressed.</param>
    public abstract void OnReleased(Vector2 swipe, Vector2 from);
    public virtual void OnDragged(Vector2 by) { }

    /// <summary>It has run into something that lets no stick through.</summary>
    public virtual void SendBack() { }

    // ---- how it answers

    protected void Pulse()
    {
        mPulse?.Kill();
        mPulse = mGroup.ScaleTo(1.02f, .5f).Swing();
    }

    /// <summary>The finger is gone, whether it did something or not.</summary>
    public void EndPulse()
    {
        mPulse?.Kill();
        mGroup.Scale = Vector2.One;
    }

    /// <summary>No.</summary>
    protected void Refuse(float seconds = .5f)
    {
        mGroup.KillTweens();
        mGroup.Position = default;
        mGroup.Shake(seconds, .1f);
    }

    /// <summary>Holds the story until the tween ends, in whatever way.</summary>
    protected void Go(Tween tween, Action? done = null)
    {
        (IsMoving, Story.Busy) = (true, Story.Busy + 1);
        var story = Story;
        AudioManager.Instance.PlaySound("small_game_pull");
        tween.Finally(() => (IsMoving, story.Busy) = (false, story.Busy - 1)).Then(() => done?.Invoke());
    }
}
