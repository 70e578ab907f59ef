using System.Numerics;
using System.Text;
using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Ui;

/// <summary>
/// A line that the player writes. A tap puts the caret there; Enter, or a tap elsewhere, ends the editing, and Escape only
/// takes the focus away. The caret never stands within a character, and the limit never cuts one in half.
/// </summary>
public class InputField : Picture, ITappable, IDraggable, ITypable
{
    const float CaretWidth = 3, BlinkSeconds = .5f;

    readonly Text text;
    readonly Text placeholder;
    readonly Picture caret = new("ui/blank") { Floats = true, Width = CaretWidth }, marked = new("ui/blank") { Floats = true, Width = 0, Alpha = .3f };
    string value = "", composing = "";
    int from, to;                                            // the selection; "to" is where the caret stands
    bool leaving;                                            // then nobody is told what was edited

    /// <summary>The most that it takes, in units of 16 bits.</summary>
    public int Limit = int.MaxValue;
    /// <summary>It can be read and copied only.</summary>
    public bool ReadOnly;
    /// <summary>Enter sends what was written, and the next line can follow. Whoever goes elsewhere has sent nothing.</summary>
    public bool StaysOpen;

    /// <summary>The player has typed, pasted or deleted.</summary>
    public event Action<string>? Changed;
    /// <summary>The player is done: Enter, or the focus went elsewhere. Not when the field is hidden.</summary>
    public event Action<string>? Edited;

    public InputField(string image, TextStyle style, Text placeholder) : base(image)
    {
        (Wide, this.placeholder) = (true, placeholder);
        text = new(style) { Wide = true, Anchor = new(0, .5f) };
        caret.Tint = marked.Tint = style.Bottom;
        Add(marked, placeholder, text, caret);
        ShowValue();
    }

    public override bool FeelsPointer => true;

    /// <summary>Setting it raises no event and leaves the caret where it can.</summary>
    public string Value
    {
        get => value;
        set
        {
            this.value = Markup.Clean(value);
            from = to = Math.Min(to, this.value.Length);
            ShowValue();
        }
    }

    public bool HasFocus => Keyboard.Focus == this;
    static Keys Keyboard => RunningGame.Current.Screen.Keys;

    public void TakeFocus() => Keyboard.Focus = this;

    // ---- the finger

    void ITappable.OnDown(Finger finger)
    {
        TakeFocus();
        from = to = PlaceAt(finger.Position);
    }

    void IDraggable.OnDrag(Finger finger) => to = PlaceAt(finger.Position);

    int PlaceAt(Vector2 point)
    {
        var x = point.X - (text.OnStage.X - text.Box.Width / 2);
        for (var place = 0; place < value.Length; place = Next(place))
            if (x < (text.WidthUpTo(place) + text.WidthUpTo(Next(place))) / 2) return place;
        return value.Length;
    }

    // ---- the keyboard

    void ITypable.OnType(string typed)
    {
        composing = "";
        Replace(Markup.Clean(typed).Replace("\n", " "));
    }

    void ITypable.OnCompose(string text)
    {
        composing = ReadOnly ? "" : text;
        ShowValue();
    }

    void ITypable.OnKey(Key key, bool withShift)
    {
        switch (key)
        {
            case Key.Escape: Leave(edited: false); break;
            case Key.Enter when StaysOpen: Edited?.Invoke(value); break;
            case Key.Enter: Leave(edited: true); break;
            case Key.Left: Move(from != to && !withShift ? Math.Min(from, to) : Previous(to), withShift); break;
            case Key.Right: Move(from != to && !withShift ? Math.Max(from, to) : Next(to), withShift); break;
            case Key.Home: Move(0, withShift); break;
            case Key.End: Move(value.Length, withShift); break;
            case Key.Backspace: Delete(Previous(to)); break;
            case Key.Delete: Delete(Next(to)); break;
            case Key.SelectAll: (from, to) = (0, value.Length); break;
            case Key.Copy: Copy(); break;
            case Key.Cut: Copy(); Replace(""); break;
            case Key.Paste: ((ITypable)this).OnType(Keyboard.Clipboard); break;
        }
    }

    void ITypable.OnFocusLost()
    {
        if (Shown && !leaving && !StaysOpen) Edited?.Invoke(value);
    }

    void Leave(bool edited)
    {
        leaving = !edited;
        Keyboard.Focus = null;
        leaving = false;
    }

    protected override void OnHidden()
    {
        if (HasFocus) Leave(edited: false);
    }

    // ---- the text

    void Copy()
    {
        if (from != to) Keyboard.Clipboard = value[Math.Min(from, to)..Math.Max(from, to)];
    }

    void Move(int place, bool selects)
    {
        to = place;
        if (!selects) from = to;
    }

    void Delete(int other)
    {
        if (from == to) from = other;
        Replace("");
    }

    /// <summary>Puts a text in the place of what is selected, as much of it as fits.</summary>
    void Replace(string with)
    {
        if (ReadOnly) return;
        int start = Math.Min(from, to), end = Math.Max(from, to);
        var room = Limit - (value.Length - (end - start));
        while (with.Length > room) with = with[..PreviousIn(with, with.Length)];
        if (with == "" && start == end) return;
        value = value[..start] + with + value[end..];
        from = to = start + with.Length;
        ShowValue();
        Changed?.Invoke(value);
    }

    int Next(int place) => place >= value.Length ? place : place + Rune.GetRuneAt(value, place).Utf16SequenceLength;
    int Previous(int place) => PreviousIn(value, place);
    static int PreviousIn(string text, int place) => place < 2 || !char.IsLowSurrogate(text[place - 1]) ? Math.Max(0, place - 1) : place - 2;

    void ShowValue()
    {
        text.Show(value[..to] + composing + value[to..]);
        placeholder.Active = value == "" && composing == "";
    }

    protected override void ArrangeContent(Rect room)
    {
        base.ArrangeContent(room);
        var blinks = HasFocus && (int)(Clock.Time / BlinkSeconds) % 2 == 0;
        float caretAt = text.WidthUpTo(to + composing.Length), selectedAt = text.WidthUpTo(from);
        caret.Alpha = blinks ? 1 : 0;
        caret.Arrange(new(text.Box.X + caretAt, text.Box.Y, CaretWidth, text.Box.Height));
        marked.Width = MathF.Abs(caretAt - selectedAt);
        marked.Arrange(new(text.Box.X + MathF.Min(caretAt, selectedAt), text.Box.Y, marked.Width, text.Box.Height));
    }
}
