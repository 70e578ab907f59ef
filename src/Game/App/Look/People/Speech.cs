namespace Cubegrove.Game.App.Look;

/// <summary>Pip, the game's mascot, with a speech bubble beside him.</summary>
public sealed class Speech : Node
{
    const float Side = 150;

    public readonly Actor Pip = new("pip", width: Side, height: Side);

    public Speech(Text text)
    {
        Wide = true;
        text.Lines = 0;
        var tail = new Picture("ui/bubble-tail") { Width = 40, Turn = -90 }.At(Left, over: 25);
        Add(Row(Pip, new Picture("ui/bubble") { Wide = true }.With(text, tail)).Gap(Large).Wide());
    }
}
