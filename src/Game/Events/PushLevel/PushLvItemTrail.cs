using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Events;

/// <summary>
/// Free bomb that the player gets for levels won in a row. Arrives in a crate when the level begins, then flies to a cube and replaces it.
/// </summary>
public sealed class PushLvItemTrail : Node
{
    static readonly (float Turn, float Seconds)[] Swings = [(-8, .06f), (6, .12f), (0, .06f), (-4, .06f), (2, .12f), (0, .06f)];

    readonly Sprite mSwing = new("board/bomb") { Scale = new(.9f) };

    public PushLvItemTrail() => Add(mSwing);

    public void PlaySwing()
    {
        var swing = new Sequence(this);
        foreach (var (turn, seconds) in Swings) swing.Append(mSwing.TurnTo(turn, seconds));
    }

    /// <summary>Flies in an arc to the target. On the way down it is drawn behind the other bombs.</summary>
    public void Setup(
        StartPropWindow root, BoardPieceInfo target, Vector2 control, Vector2 end, EItemType kind, EColorType colour, float seconds)
    {
        var (height, isFalling) = (Position.Y, false);
        this.FlyTo(end, control, seconds).Each(() =>
        {
            if (!isFalling && (isFalling = Position.Y < height)) ToBack();
            height = Position.Y;
        }).Then(() => Run(Land()));

        // waits for a frame, in which the player sees the bomb on its target
        IEnumerator<Wait> Land()
        {
            yield return Wait.Frame;
            Active = false;
            root.PlaceBooster(target, kind, colour);
        }
    }
}
