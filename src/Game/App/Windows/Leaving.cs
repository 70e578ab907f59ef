namespace Cubegrove.Game.App;

/// <summary>A panel on its way out. Whoever sent it away is told once: when it is gone, or sooner if it has to be back.</summary>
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
