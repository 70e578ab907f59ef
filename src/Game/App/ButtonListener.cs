using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Lets any node be tapped; what is a <see cref="Button"/> needs none. It makes no sound: who answers the tap plays it.</summary>
public sealed class ButtonListener(bool scaleOnPress) : Behaviour, ITappable
{
    static readonly Vector2 Pressed = new(.9f);

    public Action<Node>? onClick, onDown, onUp;

    /// <summary>One that is there keeps its way of being pressed.</summary>
    public static ButtonListener Get(Node node, bool scaleOnPress = true)
    {
        node.TakesTaps = true;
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
        RunningGame.Current.Screen.Pointer.TellClicked();
    }
}
