using System.Runtime.InteropServices;
using System.Text;
namespace Cubegrove.Desktop.Tests;

/// <summary>Events are written into memory in the layout of the SDL headers, with each value at its offset.</summary>
public sealed class SdlEventTests : IDisposable
{
    const uint KeyDown = 0x300, KeyUp = 0x301, Compose = 0x302, Type = 0x303, MouseDown = 0x401, MouseUp = 0x402;
    /// <summary>Offsets of the fields of key and text events.</summary>
    const int KeyCode = 20, Modifiers = 24, Text = 12;

    readonly TestGame game = TestGame.Start();
    readonly SdlEvents events;
    /// <summary>The screen that receives the events.</summary>
    Screen front;

    public SdlEventTests()
    {
        front = game.Screen;
        events = new(() => front);
    }

    public void Dispose()
    {
        events.Dispose();
        game.Dispose();
    }

    void SendEvent(uint kind, params ReadOnlySpan<(int Offset, object Value)> fields)
    {
        var memory = new byte[56];
        BitConverter.TryWriteBytes(memory, kind);
        foreach (var (offset, value) in fields)
        {
            byte[] bytes = value switch
            {
                int number => BitConverter.GetBytes(number),
                float number => BitConverter.GetBytes(number),
                string text => Encoding.UTF8.GetBytes(text),
                _ => [(byte)value],
            };
            bytes.CopyTo(memory, offset);
        }
        events.Handle(MemoryMarshal.Read<SdlEvent>(memory));
    }

    sealed class Field : Node, ITypable
    {
        public string ReceivedInput = "";

        public void OnKey(Key key, bool withShift) => ReceivedInput += $"{(withShift ? "shift " : "")}{key} ";
        public void OnType(string text) => ReceivedInput += $"{text} ";
        public void OnCompose(string text) => ReceivedInput += $"({text}) ";
    }

    [Fact]
    public void Keys_and_texts_arrive_in_the_order_of_typing()
    {
        var field = new Field();
        game.Screen.Keys.Focus = field;

        SendEvent(KeyDown, (KeyCode, 0x40000050), (Modifiers, 1));        // left arrow with shift
        SendEvent(Compose, (Text, "に"));
        SendEvent(Type, (Text, "𠮷"));                                     // needs more than 16 bits
        SendEvent(KeyDown, (KeyCode, (int)'a'), (Modifiers, 0x240));      // Windows reports AltGr as left Control with right Alt
        SendEvent(Type, (Text, "ą"));
        SendEvent(KeyDown, (KeyCode, 13));
        game.Step();

        Assert.Equal("shift Left (に) 𠮷 ą Enter ", field.ReceivedInput);
    }

    [Fact]
    public void The_shortcut_for_full_screen_counts_once_and_is_hidden_from_the_game()
    {
        SendEvent(KeyDown, (KeyCode, 13), (Modifiers, 0x100));            // Enter with Alt
        Assert.True(events.TakeFullScreenRequest());
        SendEvent(KeyDown, (KeyCode, 13), (Modifiers, 0x100));            // repeated, because the key is held
        Assert.False(events.TakeFullScreenRequest());
        SendEvent(KeyUp, (KeyCode, 13));                                  // Alt was released first
        game.Step();

        Assert.False(game.Screen.Keys.WasReleased(Key.Enter));
    }

    [Fact]
    public void Every_click_counts_once_and_only_for_the_left_button()
    {
        const int touch = -1, left = 1, right = 3;
        var button = new Button("ui/blank") { Width = 720, Height = 1280, CountsEveryClick = true };
        var clicks = 0;
        button.Clicked += () => clicks++;
        game.Screen.Add(button);
        game.Step();

        void Click(int mouse, int button)
        {
            SendEvent(MouseDown, (12, mouse), (16, (byte)button), (20, 360), (24, 640));
            SendEvent(MouseUp, (12, mouse), (16, (byte)button), (20, 360), (24, 640));
        }
        Click(mouse: 0, left);
        Click(mouse: 0, left);
        Click(mouse: 0, right);
        Click(mouse: touch, left);                           // the same touch, reported by SDL a second time as a mouse event
        game.Step(4);                                        // a step for each

        Assert.Equal(2, clicks);
    }

    /// <summary>Otherwise a double click on a price would also confirm the purchase.</summary>
    [Theory]
    [InlineData(0, 0, 150)]
    [InlineData(100, 1, 150)]                                // at another place
    [InlineData(0, 1, 800)]
    [InlineData(0, 1, 300, 600)]                             // the player goes on clicking
    public void A_double_click_does_not_reach_the_dialog_that_it_opens(int distance, int expected, params int[] milliseconds)
    {
        using var phone = game.Running.CreateSibling();
        front = phone.Screen;
        front.Resize(720, 1280);
        var button = new Button("ui/blank") { Width = 720, Height = 1280 };
        var clicks = 0;
        button.Clicked += () => clicks++;
        front.Add(button);
        phone.Step();

        void Click(int time, int x)
        {
            events.BeginFrame((uint)time);
            SendEvent(MouseDown, (4, time), (16, (byte)1), (20, x), (24, 640));
            SendEvent(MouseUp, (4, time), (16, (byte)1), (20, x), (24, 640));
        }
        front = game.Screen;
        Click(5000, 360);
        front = phone.Screen;
        foreach (var time in milliseconds) Click(5000 + time, 360 + distance);
        phone.Step();

        Assert.Equal(expected, clicks);
    }

    /// <summary>Otherwise impatient clicks would use up moves on a board that the player has not seen yet.</summary>
    [Theory]
    [InlineData(100, 3)]
    [InlineData(2000, 1)]
    public void Only_the_first_click_counts_if_the_game_was_frozen(int milliseconds, int expected)
    {
        var button = new Button("ui/blank") { Width = 720, Height = 1280 };
        var clicks = 0;
        button.Clicked += () => clicks++;
        game.Screen.Add(button);
        game.Step();

        events.BeginFrame(5000);
        for (var click = 1; click <= 3; click++)
        {
            SendEvent(MouseDown, (4, 5000 + milliseconds), (16, (byte)1), (20, 100 * click), (24, 640));
            SendEvent(MouseUp, (4, 5000 + milliseconds), (16, (byte)1), (20, 100 * click), (24, 640));
        }
        game.Step(4);

        Assert.Equal(expected, clicks);
    }
}
