using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Makes any node react to taps like a <see cref="Button"/>. Handlers of the tap have to play the click sound.</summary>
public sealed class ButtonListener(bool scaleOnPress) : Behaviour, ITappable
{
    static readonly Vector2 Pressed = new(.9f);

    public Action<Node>? onClick, onDown, onUp;

    /// <inheritdoc cref="Button.CountsEveryClick"/>
    public bool CountsEveryClick { get; set; }

    /// <summary>Returns the listener of a node; attaches one if there is none.</summary>
    public static ButtonListener Get(Node node, bool scaleOnPress = true)
    {
        node.BlocksTaps = true;
        return node.Get<ButtonListener>() ?? node.Attach(new ButtonListener(scaleOnPress));
    }

    void ITappable.OnDown(Finger finger)
    {
        onDown?.Invoke(Node);
        if (scaleOnPress) Node.Scale = Pressed;
    }

    void ITappable.OnUp(Finger finger)
    {
        onUp?.Invoke(Node);
        if (scaleOnPress) Node.Scale = Vector2.One;
    }

    void ITappable.OnClick(Finger finger)
    {
        if (onClick == null) return;
        onClick(Node);
        RunningGame.Current.Screen.Pointer.RaiseClicked();
    }
}
