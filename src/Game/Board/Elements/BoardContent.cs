using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// What stands on the board: the pieces, and all that flies over them. Pieces are drawn a little aside while the board trembles,
/// and a little smaller under a finger, together with all that would go with them.
/// </summary>
public sealed class BoardContent(GamePlay board) : Node
{
    const float Yields = .12f, YieldSeconds = .06f;

    int held = -1;
    double heldSince;

    protected override void DrawChildren(DrawList list)
    {
        var underFinger = board.GroupUnderFinger;
        if (underFinger?[0] is var first && first != held) (held, heldSince) = (first ?? -1, Clock.Time);
        if (underFinger == null && !board.Tremors.Any)
        {
            base.DrawChildren(list);
            return;
        }
        var smaller = 1 - Yields * Math.Clamp((float)(Clock.Time - heldSince) / YieldSeconds, .3f, 1);
        foreach (var child in Children)
        {
            if (child is not BoardElementBase { mData: var piece })
            {
                child.Draw(list);
                continue;
            }
            var middle = child.Position + new Vector2(piece.size * GamePlay.Scale_X / 2);
            var aside = board.Tremors.PushAt(middle);
            var transform = Matrix3x2.CreateTranslation(aside.X, -aside.Y);
            if (underFinger?.Contains(piece.index) == true) transform *= Matrix3x2.CreateScale(smaller, middle with { Y = -middle.Y });
            var outside = list.Enter(transform, 1);
            child.Draw(list);
            list.Leave(outside);
        }
    }
}
