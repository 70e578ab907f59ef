namespace Cubegrove.Engine.Motion;

/// <summary>
/// Named animations of a node and its children, of which one runs at a time. Hiding the node stops the animation; it starts
/// again from its beginning when the node is shown.
/// </summary>
public sealed class Animator : Behaviour
{
    readonly Dictionary<string, Func<Tween>> animations = [];
    Tween? running;
    string latest = "";

    /// <summary>
    /// Adds an animation, as a function that starts its tweens. The first one is played as soon as the node is shown.
    /// </summary>
    public Animator Add(string name, Func<Tween> start)
    {
        animations[name] = start;
        if (latest == "") latest = name;
        return this;
    }

    /// <summary>Plays an animation from its start. Unknown names are ignored.</summary>
    public void Play(string name)
    {
        if (!animations.ContainsKey(name)) return;
        latest = name;
        if (Shown) Start(name);
    }

    void Start(string name)
    {
        running?.Kill();
        running = animations.GetValueOrDefault(name)?.Invoke();
    }

    protected override void OnShown() => Start(latest);
    protected override void OnHidden() => running?.Kill();
}
