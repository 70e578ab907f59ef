using System.Numerics;
using System.Text;
using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Ui;

/// <summary>
/// A text field with one line. A tap sets the caret. Enter or a tap elsewhere ends editing and raises Edited; Escape ends
/// editing without raising it. The caret and the length limit never split a character that consists of two UTF-16 units.
/// </summary>
public class InputField : Picture, ITappable, IDraggable, ITypable
{
    const float CaretWidth = 3, BlinkSeconds = .5f;

    readonly Text text;
    readonly Text placeholder;
    readonly Picture caret = new("ui/blank") { Floats = true, Width = CaretWidth };
    readonly Picture selection = new("ui/blank") { Floats = true, Width = 0, Alpha = .3f };
    string value = "", composing = "";
    int from, to;                                            // the selection; the caret is at "to"
    bool discards;                                           // true while the focus is removed without raising Edited

    /// <summary>Maximum length in UTF-16 units.</summary>
    public int Limit = int.MaxValue;
    /// <summary>True if the text can only be selected and copied.</summary>
    public bool ReadOnly;
    /// <summary>
    /// True for chat fields: only Enter raises Edited, and the field keeps the focus for the next message.
    /// </summary>
    public bool StaysOpen;

    /// <summary>Raised when the player has typed, pasted or deleted something.</summary>
    public event Action<string>? Changed;
    /// <summary>
    /// Raised when the player has finished: by Enter, or when the focus moves elsewhere. Not raised when the field is
    /// hidden.
    /// </summary>
    public event Action<string>? Edited;

    public InputField(string image, TextStyle style, Text placeholder) : base(image)
    {
        (Wide, this.placeholder) = (true, placeholder);
        text = new(style) { Wide = true, Anchor = new(0, .5f) };
        caret.Tint = selection.Tint = style.Bottom;
        Add(selection, placeholder, text, caret);
        ShowValue();
    }

    public override bool ReceivesPointer => true;

    /// <summary>
    /// The text. Setting it raises no event. The caret keeps its distance from the end, so that it stays between the same
    /// letters when a handler of Changed removes a character that was just typed before it.
    /// </summary>
    public string Value
    {
        get => value;
        set
        {
            var behindCaret = this.value.Length - to;
            this.value = Markup.Clean(value);
            from = to = StartOfCharacter(Math.Max(0, this.value.Length - behindCaret));
            ShowValue();
        }
    }

    public bool HasFocus => Keyboard.Focus == this;
    static Keys Keyboard => RunningGame.Current.Screen.Keys;

    public void TakeFocus() => Keyboard.Focus = this;

    // ---- pointer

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

    // ---- keyboard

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
        ((ITypable)this).OnCompose("");                      // the input method can't enter that text any more
        if (Shown && !discards && !StaysOpen) Edited?.Invoke(value);
    }

    void Leave(bool edited)
    {
        discards = !edited;
        Keyboard.Focus = null;
        discards = false;
    }

    protected override void OnHidden()
    {
        if (HasFocus) Leave(edited: false);
    }

    // ---- editing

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

    /// <summary>Replaces the selection by a text, shortened to the length limit.</summary>
    void Replace(string with)
    {
        if (ReadOnly) return;
        int start = Math.Min(from, to), end = Math.Max(from, to);
        var room = Math.Max(0, Limit - (value.Length - (end - start)));          // the old text may be longer than the limit
        while (with.Length > room) with = with[..PreviousIn(with, with.Length)];
        if (with == "" && start == end) return;
        value = value[..start] + with + value[end..];
        from = to = start + with.Length;
        ShowValue();
        Changed?.Invoke(value);
    }

    /// <summary>Moves a position between the two UTF-16 units of a character to its start.</summary>
    int StartOfCharacter(int place) => place > 0 && place < value.Length && char.IsLowSurrogate(value[place]) ? place - 1 : place;

    int Next(int place) => place >= value.Length ? place : place + Rune.GetRuneAt(value, place).Utf16SequenceLength;
    int Previous(int place) => PreviousIn(value, place);
    static int PreviousIn(string text, int place) =>
        place < 2 || !char.IsLowSurrogate(text[place - 1]) ? Math.Max(0, place - 1) : place - 2;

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
        selection.Width = MathF.Abs(caretAt - selectedAt);
        selection.Arrange(new(text.Box.X + MathF.Min(caretAt, selectedAt), text.Box.Y, selection.Width, text.Box.Height));
    }
}
