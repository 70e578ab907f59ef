using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Cubegrove.Engine.Tree;
using Cubegrove.Engine.Ui;
namespace Cubegrove.Desktop;

/// <summary>
/// Passes all input events to the game, in order and each with its own position. The window library itself only reports the
/// state of mouse and keys once per frame, so quick taps and some characters would be lost.
/// </summary>
sealed unsafe class SdlEvents : IDisposable
{
    const uint TouchMouse = uint.MaxValue;                   // SDL reports each touch a second time, as this mouse
    const byte LeftButton = 1;
    const float UnitsPerNotch = 120;
    /// <summary>Longest time between the two clicks of a double click in milliseconds, and their largest distance.</summary>
    const uint DoubleClick = 500;
    const float Fingertip = 30;
    /// <summary>Duration of a frame in milliseconds after which the game seems frozen to the player.</summary>
    const uint Freeze = 500;

    readonly Func<Screen> findFrontScreen;
    readonly GCHandle<SdlEvents> self;
    (Screen? Screen, Vector2 Point, uint Time) lastClick;
    (uint Start, bool HasClick) frame;
    Area textPlace;
    int fullScreenKey;                                       // code of the key for full screen while it is held, else 0
    bool fullScreenRequested;

    Screen Front => findFrontScreen();

    /// <summary>
    /// Registers for SDL's events. "findFrontScreen" returns the screen that receives them: that of the game, or that of the phone
    /// while it shows something over the game.
    /// </summary>
    public SdlEvents(Func<Screen> findFrontScreen)
    {
        this.findFrontScreen = findFrontScreen;
        self = new(this);
        Sdl.SetHint("SDL_IME_SUPPORT_EXTENDED_TEXT", "1");   // otherwise long composed text is split into several events
        Sdl.SetHint("SDL_IME_SHOW_UI", "1");                 // otherwise Windows hides the suggestions of input methods
        Sdl.AddEventWatch(&OnEvent, GCHandle<SdlEvents>.ToIntPtr(self));
        Front.Keys.ReadClipboard = Sdl.ReadClipboard;
        Front.Keys.Copied += Sdl.Copy;
    }

    public void Dispose()
    {
        Sdl.RemoveEventWatch(&OnEvent, GCHandle<SdlEvents>.ToIntPtr(self));
        self.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int OnEvent(nint self, SdlEvent* input)
    {
        GCHandle<SdlEvents>.FromIntPtr(self).Target.Handle(*input);
        return 0;
    }

    /// <summary>Called at the beginning of each frame. The events that have arrived since the last one were handled just before.</summary>
    /// <param name="now">Time in milliseconds since the start of the program.</param>
    public void BeginFrame(uint now) => frame = (now, false);

    internal void Handle(in SdlEvent input)
    {
        switch (input.Kind)
        {
            case SdlEventKind.MouseMove or SdlEventKind.MouseDown or SdlEventKind.MouseUp:
                if (input.Mouse != TouchMouse) HandleMouse(input);
                break;
            case SdlEventKind.MouseWheel:
                Front.Pointer.Wheel(Front.FromPixels(input.WheelAtX, input.WheelAtY), -input.WheelY * UnitsPerNotch);
                break;
            case SdlEventKind.FingerDown or SdlEventKind.FingerMove or SdlEventKind.FingerUp:
                if (Sdl.GetTouchDeviceType(input.TouchDevice) == 0) HandleFinger(input);
                break;
            case SdlEventKind.KeyDown when IsFullScreenKey(input):
                fullScreenRequested |= fullScreenKey == 0;
                fullScreenKey = input.Key;
                break;
            case SdlEventKind.KeyUp when input.Key == fullScreenKey: fullScreenKey = 0; break;
            case SdlEventKind.KeyDown:
                if (KeyOf(input) is { } pressed) Front.Keys.Down(pressed, (input.Modifiers & KeyModifiers.Shift) != 0);
                break;
            case SdlEventKind.KeyUp:
                if (KeyOf(input) is { } released) Front.Keys.Up(released);
                break;
            case SdlEventKind.Type: Front.Keys.Type(TextOf(input)); break;
            case SdlEventKind.Compose: Front.Keys.Compose(TextOf(input)); break;
            case SdlEventKind.LongCompose: Front.Keys.Compose(Marshal.PtrToStringUTF8(input.LongText) ?? ""); break;
        }
    }

    void HandleMouse(in SdlEvent input)
    {
        var point = Front.FromPixels(input.X, input.Y);
        if (input.Kind == SdlEventKind.MouseMove) Front.Pointer.Move(point);
        else if (input.Button != LeftButton) return;
        else if (input.Kind == SdlEventKind.MouseDown) Press(point, Pointer.Mouse, input.Time);
        else Front.Pointer.Up(point);
    }

    void HandleFinger(in SdlEvent input)
    {
        var point = Front.FromPixels(input.FingerX * Front.Window.X, input.FingerY * Front.Window.Y);
        var finger = (int)input.Finger & int.MaxValue;       // not negative, so it differs from Pointer.Mouse
        if (input.Kind == SdlEventKind.FingerMove) Front.Pointer.Move(point, finger);
        else if (input.Kind == SdlEventKind.FingerDown) Press(point, finger, input.Time);
        else Front.Pointer.Up(point, finger);
    }

    /// <summary>
    /// Begins a click. A double click belongs to the screen that received its first click. If that click has opened or closed a
    /// dialog of the phone, the second one is dropped: it would confirm a purchase, or skip the video that has just begun.
    /// If the game was frozen, all clicks but the first one are dropped, since the player could not see what that one has changed.
    /// </summary>
    void Press(Vector2 point, int finger, uint now)
    {
        if (frame.HasClick && now - frame.Start > Freeze) return;
        frame.HasClick = true;
        var isSecond = now - lastClick.Time < DoubleClick && Vector2.Distance(point, lastClick.Point) < Fingertip;
        if (isSecond && lastClick.Screen != Front) return;
        lastClick = (Front, point, now);
        Front.Pointer.Down(point, finger);
    }

    // ---- keys

    /// <summary>The modifier key for shortcuts such as copy and paste.</summary>
    static readonly KeyModifiers Command = OperatingSystem.IsMacOS() ? KeyModifiers.Command : KeyModifiers.Control;

    /// <summary>
    /// True if the modifier for shortcuts is held without Alt. Windows reports AltGr as Control with Alt, but AltGr is used to
    /// type characters.
    /// </summary>
    static bool IsCommand(KeyModifiers held) => (held & Command) != 0 && (held & KeyModifiers.Alt) == 0;

    /// <summary>True for F11, and for Enter with Alt.</summary>
    static bool IsFullScreenKey(in SdlEvent input) =>
        input.Key == 0x40000044 || KeyOf(input) == Key.Enter && (input.Modifiers & KeyModifiers.Alt) != 0;

    /// <summary>Returns true if the key for full screen was pressed since the last call.</summary>
    public bool TakeFullScreenRequest()
    {
        var requested = fullScreenRequested;
        fullScreenRequested = false;
        return requested;
    }

    /// <summary>Converts SDL's key codes: characters, or positions on the keyboard with bit 30 set.</summary>
    static Key? KeyOf(in SdlEvent input) => input.Key switch
    {
        'a' when IsCommand(input.Modifiers) => Key.SelectAll,
        'c' when IsCommand(input.Modifiers) => Key.Copy,
        'x' when IsCommand(input.Modifiers) => Key.Cut,
        'v' when IsCommand(input.Modifiers) => Key.Paste,
        27 => Key.Escape,
        ' ' => Key.Space,
        13 or 0x40000058 => Key.Enter,
        8 => Key.Backspace,
        127 => Key.Delete,
        0x4000004A => Key.Home,
        0x4000004D => Key.End,
        0x4000004F => Key.Right,
        0x40000050 => Key.Left,
        _ => null,
    };

    static string TextOf(SdlEvent input) => Marshal.PtrToStringUTF8((nint)input.Text) ?? "";

    /// <summary>Tells input methods where the text field is, so that they can show their suggestions beside it.</summary>
    public void PlaceSuggestions()
    {
        if (Front.Keys.Focus is not Node field) return;
        var size = field.Box.Size * Front.PixelsPerUnit;
        var corner = Front.ToPixels(field.OnStage) - size / 2;
        var place = new Area((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
        if (place == textPlace) return;
        textPlace = place;
        Sdl.SetTextPlace(place);
    }
}
