namespace Cubegrove.Engine.Ui;

/// <summary>Keys that the game uses. SelectAll, Copy, Cut and Paste are key combinations.</summary>
public enum Key { Escape, Enter, Backspace, Delete, Left, Right, Home, End, SelectAll, Copy, Cut, Paste, Space }

/// <summary>Receives keyboard input while it has the focus.</summary>
public interface ITypable
{
    void OnKey(Key key, bool withShift) { }
    void OnType(string text) { }
    /// <summary>Called with text that an input method is still composing: it is shown, but not entered yet.</summary>
    void OnCompose(string text) { }
    void OnFocusLost() { }
}

/// <summary>Keyboard input. While a node has the focus, it receives all keys, and the game sees none.</summary>
public sealed class Keys
{
    readonly Queue<Action> received = new();
    readonly HashSet<Key> released = [], taken = [];         // released in this step; pressed while a node had the focus

    /// <summary>
    /// Text of the clipboard. The program connects it to that of the system with ReadClipboard and Copied; in tests it only
    /// exists here.
    /// </summary>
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

    /// <summary>The receiver of keyboard input, or null.</summary>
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

    /// <summary>True if the key was released in this step and nothing had the focus.</summary>
    public bool WasReleased(Key key) => released.Contains(key);

    // ---- called by the device

    public void Down(Key key, bool withShift = false) => received.Enqueue(() =>
    {
        if (Focus == null) return;
        // The game must not see the key's release, even if the focus ends before it. Enter is an exception: it also confirms the
        // window that contains the field.
        if (key != Key.Enter) taken.Add(key);
        Focus.OnKey(key, withShift);
    });

    public void Up(Key key) => received.Enqueue(() =>
    {
        if (!taken.Remove(key) && Focus == null) released.Add(key);
    });

    public void Type(string text) => received.Enqueue(() => Focus?.OnType(text));
    public void Compose(string text) => received.Enqueue(() => Focus?.OnCompose(text));

    /// <summary>Drops the input that the game has not processed yet.</summary>
    internal void Clear() => received.Clear();

    internal void Step()
    {
        released.Clear();
        while (received.TryDequeue(out var next))
            try { next(); }
            catch (Exception error) { RunningGame.Current.Report("A key", error); }
    }
}
