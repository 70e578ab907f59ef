namespace Cubegrove.Engine.Motion;

/// <summary>
/// Movements of a node and of what is in it, by name. Each is made of tweens when it is played. Hiding the node ends them;
/// shown again, it begins anew with the last one.
/// </summary>
public sealed class Animator : Behaviour
{
    readonly Dictionary<string, Func<Tween>> states = [];
    Tween? plays;
    string state = "";
    bool enabled = true;

    /// <summary>Switched off, it stands still.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (value) Start(state); else plays?.Kill();
        }
    }

    /// <summary>The first one added plays when the node is shown.</summary>
    public Animator Add(string name, Func<Tween> movement)
    {
        states[name] = movement;
        if (state == "") state = name;
        return this;
    }

    /// <summary>From its start. A name that it does not know does nothing.</summary>
    public void Play(string name)
    {
        if (!states.ContainsKey(name)) return;
        state = name;
        if (Shown && enabled) Start(name);
    }

    void Start(string name)
    {
        plays?.Kill();
        plays = states.GetValueOrDefault(name)?.Invoke();
    }

    protected override void OnShown()
    {
        if (enabled) Start(state);
    }

    protected override void OnHidden() => plays?.Kill();
}
