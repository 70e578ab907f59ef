using System.Runtime.InteropServices;
namespace Cubegrove.Desktop;

enum SdlEventKind : uint
{
    KeyDown = 0x300, KeyUp, Compose, Type, LongCompose = 0x305,
    MouseMove = 0x400, MouseDown, MouseUp, MouseWheel,
    FingerDown = 0x700, FingerUp, FingerMove,
}

/// <summary>An event of SDL. Kind decides which of the overlapping fields are valid.</summary>
[StructLayout(LayoutKind.Explicit)]
unsafe struct SdlEvent
{
    [FieldOffset(0)] public SdlEventKind Kind;
    /// <summary>Milliseconds since the start of the program.</summary>
    [FieldOffset(4)] public uint Time;

    [FieldOffset(12)] public uint Mouse;
    [FieldOffset(16)] public byte Button;
    [FieldOffset(20)] public int X;
    [FieldOffset(24)] public int Y;

    [FieldOffset(32)] public float WheelY;
    [FieldOffset(36)] public int WheelAtX;
    [FieldOffset(40)] public int WheelAtY;

    [FieldOffset(8)] public long TouchDevice;
    [FieldOffset(16)] public long Finger;
    /// <summary>Position as a share of the window's width, from 0 to 1.</summary>
    [FieldOffset(24)] public float FingerX;
    /// <summary>Position as a share of the window's height, from 0 to 1.</summary>
    [FieldOffset(28)] public float FingerY;

    [FieldOffset(20)] public int Key;
    [FieldOffset(24)] public KeyModifiers Modifiers;

    [FieldOffset(12)] public fixed byte Text[32];
    [FieldOffset(16)] public nint LongText;
}

[Flags]
enum KeyModifiers : ushort { Shift = 0x3, Control = 0xC0, Alt = 0x300, Command = 0xC00 }
