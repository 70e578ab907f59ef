namespace Cubegrove.Engine.Motion;

/// <summary>
/// Named animations of a node and its children, each built from tweens when it is played. Hiding the node stops the
/// animation; when the node is shown again, the last one starts from the beginning.
/// </summary>
public sealed class Animator : Behaviour
{
    readonly Dictionary<string, Func<Tween>> states = [];
    Tween? plays;
    string state = "";

    /// <summary>Adds an animation. The first one added plays when the node is shown.</summary>
    public Animator Add(string name, Func<Tween> movement)
    {
        states[name] = movement;
        if (state == "") state = name;
        return this;
    }

    /// <summary>Plays an animation from its start. Unknown names are ignored.</summary>
    public void Play(string name)
    {
        if (!states.ContainsKey(name)) return;
        state = name;
        if (Shown) Start(name);
    }

    void Start(string name)
    {
        plays?.Kill();
        plays = states.GetValueOrDefault(name)?.Invoke();
    }

    protected override void OnShown() => Start(state);
    protected override void OnHidden() => plays?.Kill();
}
