namespace Cubegrove.Game.App;

/// <summary>
/// Hides a panel after its closing animation and calls back. <see cref="Finish"/> does so at once, if the panel is shown again.
/// </summary>
sealed class Leaving : Behaviour
{
    readonly Action? then;

    public Leaving(float seconds, Action? then)
    {
        this.then = then;
        new Sequence(this).Pause(seconds).Call(Finish);
    }

    public void Finish()
    {
        if (Destroyed) return;
        Destroy();
        Node.Active = false;
        then?.Invoke();
    }
}
