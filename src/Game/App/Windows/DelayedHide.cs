namespace Cubegrove.Game.App;

/// <summary>
/// Attached to a panel that is closing: hides it at the end of the animation, and then calls a function. If the panel is opened again
/// before that, <see cref="Finish"/> does both at once.
/// </summary>
sealed class DelayedHide : Behaviour
{
    readonly Action then;

    public DelayedHide(float seconds, Action then)
    {
        this.then = then;
        new Sequence(this).Pause(seconds).Call(Finish);
    }

    public void Finish()
    {
        if (Destroyed) return;
        Destroy();
        Node.Active = false;
        then();
    }
}
