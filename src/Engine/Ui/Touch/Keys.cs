namespace Cubegrove.Engine.Ui;

/// <summary>Keys that mean something to the game; the last four are pressed together with the key for commands.</summary>
public enum Key { Escape, Enter, Backspace, Delete, Left, Right, Home, End, SelectAll, Copy, Cut, Paste, Space }

/// <summary>Takes what is typed while it has the focus.</summary>
public interface ITypable
{
    void OnKey(Key key, bool withShift) { }
    void OnType(string text) { }
    /// <summary>What an input method is still composing: shown, but not yet typed.</summary>
    void OnCompose(string text) { }
    void OnFocusLost() { }
}

/// <summary>The keyboard. While something has the focus, all keys are for it alone.</summary>
public sealed class Keys
{
    readonly Queue<Action> said = new();
    readonly HashSet<Key> released = [], taken = [];

    /// <summary>What was copied last; the program shares it with others.</summary>
    public string Clipboard
    {
        get => ReadClipboard?.Invoke() ?? field;
        set
        {
            field = value;
            Copied?.Invoke(value);
        }
    } = "";

    public Func<string>? ReadClipboard;
    public event Action<string>? Copied;

    /// <summary>What is typed goes there.</summary>
    public ITypable? Focus
    {
        get;
        set
        {
            if (field == value) return;
            var before = field;
            field = value;
            before?.OnFocusLost();
        }
    }

    /// <summary>In this step, and not while something had the focus.</summary>
    public bool WasReleased(Key key) => released.Contains(key);

    // ---- what the device says

    public void Down(Key key, bool withShift = false) => said.Enqueue(() =>
    {
        if (Focus == null) return;
        // its release is no longer for the game, even if this ends the focus; but Enter also answers the window that asked for a text
        if (key != Key.Enter) taken.Add(key);
        Focus.OnKey(key, withShift);
    });

    public void Up(Key key) => said.Enqueue(() =>
    {
        if (!taken.Remove(key) && Focus == null) released.Add(key);
    });

    public void Type(string text) => said.Enqueue(() => Focus?.OnType(text));
    public void Compose(string text) => said.Enqueue(() => Focus?.OnCompose(text));

    internal void Forget() => said.Clear();

    internal void Step()
    {
        released.Clear();
        while (said.TryDequeue(out var next))
            try { next(); }
            catch (Exception error) { RunningGame.Current.Report("A key", error); }
    }
}
