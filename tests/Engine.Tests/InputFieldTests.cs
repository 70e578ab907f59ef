using System.Numerics;
using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Tests;

public sealed class InputFieldTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly InputField field = new("ui/blank", new TextStyle(30, 0), new Text(new(30, 0x888888)).Show("Your name")) { Limit = 6 };
    readonly List<string> log = [];

    public InputFieldTests()
    {
        field.Changed += value => log.Add($"changed {value}");
        field.Edited += value => log.Add($"edited {value}");
        game.Screen.Add(field);
        game.Step();
        game.Tap(field);
    }

    public void Dispose() => game.Dispose();

    void Type(string text)
    {
        game.Screen.Keys.Type(text);
        game.Step();
    }

    void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            game.Screen.Keys.Down(key, withShift: false);
            game.Screen.Keys.Up(key);
        }
        game.Step();
    }

    [Fact]
    public void Characters_of_two_UTF16_units_are_typed_and_deleted_as_a_whole()
    {
        Type("Mia😀😀");                                       // each face has two units, so only one fits into the limit of six
        Assert.Equal("Mia😀", field.Value);

        Press(Key.Backspace, Key.Left, Key.Backspace);
        Type("ý");

        Assert.Equal("Mýa", field.Value);
        Assert.Equal(["changed Mia😀", "changed Mia", "changed Ma", "changed Mýa"], log);
    }

    /// <summary>For example a text that was saved when the limit was higher.</summary>
    [Fact]
    public void A_text_that_is_longer_than_the_limit_can_be_shortened_but_not_extended()
    {
        field.Value = "Olga Maria";
        Type("!");
        Assert.Equal("Olga Maria", field.Value);

        Press(Key.Backspace);
        Assert.Equal("Olga Mari", field.Value);
    }

    [Fact]
    public void Selected_text_can_be_cut_and_pasted()
    {
        Type("Olga");
        Press(Key.SelectAll, Key.Cut);
        Assert.Equal("", field.Value);

        Type("!");
        Press(Key.Paste);

        Assert.Equal("!Olga", field.Value);
    }

    [Fact]
    public void Enter_and_a_tap_elsewhere_raise_Edited_but_Escape_and_hiding_the_field_do_not()
    {
        Type("a");
        log.Clear();

        Press(Key.Enter);
        field.TakeFocus();
        Press(Key.Escape);
        Assert.False(game.Screen.Keys.WasReleased(Key.Escape)); // used by the field; the next one is for the game
        Press(Key.Escape);
        Assert.True(game.Screen.Keys.WasReleased(Key.Escape));
        field.TakeFocus();
        game.Tap(field);
        Assert.True(field.HasFocus);
        game.Tap(new Vector2(1));
        field.TakeFocus();
        field.Active = false;

        Assert.Equal(["edited a", "edited a"], log);
        Assert.Null(game.Screen.Keys.Focus);
    }

    [Fact]
    public void A_field_that_stays_open_keeps_the_focus_after_Enter()
    {
        field.StaysOpen = true;
        Type("a");
        log.Clear();

        Press(Key.Enter);
        Assert.True(field.HasFocus);
        Assert.False(game.Screen.Keys.WasReleased(Key.Enter)); // used by the field
        game.Screen.Keys.Focus = null;

        Assert.Equal(["edited a"], log);
    }

    [Fact]
    public void Text_that_an_input_method_has_not_entered_yet_disappears_with_the_focus()
    {
        game.Screen.Keys.Compose("ni");
        game.Step();
        Assert.Contains(field.All<Text>(), static text => text.Value == "ni");

        game.Tap(new Vector2(1));

        Assert.Equal("Your name", field.All<Text>().Single(static text => text.Shown && text.Value != "").Value);
    }

    [Fact]
    public void The_Changed_event_may_change_the_text()
    {
        field.Changed += value => field.Value = value.ToUpperInvariant();
        Type("a");
        Type("b");

        Assert.Equal("AB", field.Value);
        Assert.Equal(["changed a", "changed Ab"], log);
    }

    [Fact]
    public void The_caret_stays_in_place_when_a_typed_character_is_removed()
    {
        field.Changed += value => field.Value = value.Replace("!", "");
        Type("An😀");
        Press(Key.Left, Key.Left);

        Type("!");
        Type("b");

        Assert.Equal("Abn😀", field.Value);
    }
}
