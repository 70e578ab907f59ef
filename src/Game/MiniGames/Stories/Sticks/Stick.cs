using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Base of the sticks, which the player pushes, lifts or turns. The length of a stick runs along its own Y axis. While a stick moves, the
/// actors wait, and sticks with a ring can't be moved.
/// </summary>
public abstract class Stick : Node
{
    const float Thickness = .3f, PictureWidth = .56f;

    /// <summary>Visible part of the stick. Can pulsate and shake without moving the stick itself.</summary>
    readonly Node mGroup = new();
    readonly Solid solid;
    readonly bool pulses;
    Tween? mPulse;

    /// <param name="middle">Y position of the stick's middle, relative to the node.</param>
    /// <param name="pulses">True if the stick pulsates while it is pressed.</param>
    protected Stick(string picture, float length, float middle = 0, bool pulses = true)
    {
        this.pulses = pulses;
        Add(mGroup.With(new Sprite(picture) { Position = new(0, middle), Size = new Vector2(PictureWidth, length) }));
        solid = Attach(new Solid(SolidLayer.Stick, new(Thickness, length)) { Offset = new(0, middle) });
    }

    protected Story Story => Nearest<Story>()!;

    /// <summary>True while the stick moves or turns. A story can also set this to lock a stick.</summary>
    public bool IsMoving;

    public float DistanceTo(Vector2 point) => solid.DistanceTo(point);

    // ---- touches

    public void OnPressed()
    {
        mPulse?.Kill();
        if (pulses) mPulse = mGroup.ScaleTo(1.02f, .5f).Swing();
    }

    /// <summary>Called when the finger is lifted, whether the stick has moved or not.</summary>
    public void OnLetGo()
    {
        mPulse?.Kill();
        mGroup.Scale = Vector2.One;
    }

    /// <summary>Called after a tap or a swipe that began on the stick.</summary>
    /// <param name="swipe">Length and direction in units of the screen, with Y pointing up. Zero for a tap.</param>
    /// <param name="from">Start of the swipe, in units of the story.</param>
    public abstract void OnReleased(Vector2 swipe, Vector2 from);
    public virtual void OnDragged(Vector2 by) { }

    /// <summary>Called when a bumper sends the stick back.</summary>
    public virtual void SendBack() { }

    // ---- reactions

    /// <summary>Shakes the stick to show that it can't be moved now.</summary>
    protected void Refuse(float seconds = .5f)
    {
        mGroup.KillTweens();
        mGroup.Position = default;
        mGroup.Shake(seconds, .1f);
    }

    /// <summary>Runs a movement of the stick. The actors wait until it ends or is stopped.</summary>
    protected void RunMovement(Tween tween, Action? done = null)
    {
        (IsMoving, Story.MovingSticks) = (true, Story.MovingSticks + 1);
        var story = Story;
        AudioManager.Instance.PlaySound("small_game_pull");
        tween.Finally(() => (IsMoving, story.MovingSticks) = (false, story.MovingSticks - 1)).Then(() => done?.Invoke());
    }
}
