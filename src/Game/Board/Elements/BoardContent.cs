using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Parent of the pieces and of the effects above them. Draws pieces with an offset while a blast shakes them, and slightly smaller while
/// the pointer is held down on their group.
/// </summary>
public sealed class BoardContent(GamePlay board) : Node
{
    /// <summary>Share of their size by which pieces under the pointer shrink, and the seconds that this takes.</summary>
    const float PressedShrink = .12f, PressSeconds = .06f;

    /// <summary>Index of the first piece in the group under the pointer. When it changes, another group starts to shrink.</summary>
    int firstPressed = GamePlay.NullNum;
    double pressedSince;

    protected override void DrawChildren(DrawList list)
    {
        var pressed = board.PressedGroup;
        var first = pressed?[0] ?? GamePlay.NullNum;
        if (first != firstPressed) (firstPressed, pressedSince) = (first, Clock.Time);
        if (pressed == null && !board.ShockWaves.Any)
        {
            base.DrawChildren(list);
            return;
        }
        var pressedScale = 1 - PressedShrink * Math.Clamp((float)(Clock.Time - pressedSince) / PressSeconds, .3f, 1);
        foreach (var child in Children)
        {
            if (child is not BoardElementBase { mData: var piece })
            {
                child.Draw(list);
                continue;
            }
            var middle = child.Position + new Vector2(piece.size * GamePlay.Scale_X / 2);
            var offset = board.ShockWaves.PushAt(middle);
            var transform = Matrix3x2.CreateTranslation(offset.X, -offset.Y);
            if (pressed?.Contains(piece.index) == true) transform *= Matrix3x2.CreateScale(pressedScale, middle with { Y = -middle.Y });
            var previous = list.Enter(transform, 1);
            child.Draw(list);
            list.Leave(previous);
        }
    }
}
