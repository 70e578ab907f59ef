using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// What a finger pushes, lifts or turns. Each lies along its own upward axis. While one moves, it holds the story: nobody sets out, and
/// some of the other sticks refuse.
/// </summary>
public abstract class Stick : Node
{
    const float Thick = .3f, PictureWidth = .56f;

    /// <summary>What is seen of it: that breathes and shakes, while the stick itself stays where it is.</summary>
    readonly Node mGroup = new();
    readonly Solid solid;
    readonly bool pulses;
    Tween? mPulse;

    /// <param name="middle">How far from its position, upwards, the middle lies.</param>
    /// <param name="pulses">While it is pressed.</param>
    protected Stick(string picture, float length, float middle = 0, bool pulses = true)
    {
        this.pulses = pulses;
        Add(mGroup.With(new Sprite(picture) { Position = new(0, middle), Size = new Vector2(PictureWidth, length) }));
        solid = Attach(new Solid(SolidLayer.Stick, new(Thick, length)) { Middle = new(0, middle) });
    }

    protected Story Story => Nearest<Story>()!;

    /// <summary>Its move or turn runs. Others may set it too: then the stick is locked.</summary>
    public bool IsMoving;

    public float DistanceTo(Vector2 point) => solid.DistanceTo(point);

    // ---- what the finger does, in units of the stage, upwards

    public void OnPressed()
    {
        mPulse?.Kill();
        if (pulses) mPulse = mGroup.ScaleTo(1.02f, .5f).Swing();
    }

    /// <summary>Whether it has done something or not.</summary>
    public void OnLetGo()
    {
        mPulse?.Kill();
        mGroup.Scale = Vector2.One;
    }

    /// <param name="swipe">How far the finger went; nothing for a tap.</param>
    /// <param name="from">Where in the story it was pressed.</param>
    public abstract void OnReleased(Vector2 swipe, Vector2 from);
    public virtual void OnDragged(Vector2 by) { }

    /// <summary>It has run into something that lets no stick through.</summary>
    public virtual void SendBack() { }

    // ---- how it answers

    /// <summary>Shakes: the stick can't be moved now.</summary>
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
