using System.Runtime.InteropServices;
using System.Text;
namespace Cubegrove.Desktop.Tests;

/// <summary>Events lie in memory as SDL's own headers say.</summary>
public sealed class SdlEventTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly SdlEvents events;

    public SdlEventTests() => events = new(() => game.Screen);

    public void Dispose()
    {
        events.Dispose();
        game.Dispose();
    }

    void Hear(uint kind, params ReadOnlySpan<(int Offset, object Value)> fields)
    {
        var memory = new byte[56];
        BitConverter.TryWriteBytes(memory, kind);
        foreach (var (offset, value) in fields)
        {
            byte[] bytes = value switch { int number => BitConverter.GetBytes(number), float number => BitConverter.GetBytes(number), string text => Encoding.UTF8.GetBytes(text), _ => [(byte)value] };
            bytes.CopyTo(memory, offset);
        }
        events.Hear(MemoryMarshal.Read<SdlEvent>(memory));
    }

    sealed class Field : Node, ITypable
    {
        public string Heard = "";

        public void OnKey(Key key, bool withShift) => Heard += $"{(withShift ? "shift " : "")}{key} ";
        public void OnType(string text) => Heard += $"{text} ";
        public void OnCompose(string text) => Heard += $"({text}) ";
    }

    [Fact]
    public void All_that_is_typed_arrives_in_its_order()
    {
        var field = new Field();
        game.Screen.Keys.Focus = field;

        Hear(0x300, (20, 0x40000050), (24, 1));              // the left arrow with shift
        Hear(0x302, (12, "に"));
        Hear(0x303, (12, "𠮷"));                              // beyond 16 bits
        Hear(0x300, (20, (int)'a'), (24, 0x240));            // AltGr is left Control and right Alt on Windows
        Hear(0x303, (12, "ą"));
        Hear(0x300, (20, 13));
        game.Step();

        Assert.Equal("shift Left (に) 𠮷 ą Enter ", field.Heard);
    }

    [Fact]
    public void The_keys_for_the_full_screen_count_once_and_are_not_for_the_game()
    {
        Hear(0x300, (20, 13), (24, 0x100));                  // Enter with Alt
        Assert.True(events.TakeFullScreenWish());
        Hear(0x300, (20, 13), (24, 0x100));                  // is held
        Assert.False(events.TakeFullScreenWish());
        Hear(0x301, (20, 13));                               // Alt was let go first
        game.Step();

        Assert.False(game.Screen.Keys.WasReleased(Key.Enter));
    }

    [Fact]
    public void A_tap_counts_once_however_quick_and_whatever_made_it()
    {
        const int touch = -1, left = 1, right = 3;
        var button = new Button("ui/blank") { Width = 720, Height = 1280 };
        var clicks = 0;
        button.Clicked += () => clicks++;
        game.Screen.Add(button);
        game.Step();

        void Click(int mouse, int button)
        {
            Hear(0x401, (12, mouse), (16, (byte)button), (20, 360), (24, 640));
            Hear(0x402, (12, mouse), (16, (byte)button), (20, 360), (24, 640));
        }
        Click(mouse: 0, left);
        Click(mouse: 0, left);
        Click(mouse: 0, right);
        Click(mouse: touch, left);                           // SDL's second word on a finger
        game.Step();

        Assert.Equal(2, clicks);
    }
}
