using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Shows bubbles that fly from cannons and other pieces to cubes or free cells, which they then cover.</summary>
public sealed class BubbleCannonWindow : BoardOverlay
{
    const float Speed = 500, Aside = 200, Spread = 20;

    public static BubbleCannonWindow? Instance => RunningGame.Find<BubbleCannonWindow>();

    /// <param name="salvoIndex">Index of the bubble in its salvo. Later bubbles spread further.</param>
    public void SpawnBubble(Vector2 from, EDir direction, int salvoIndex) =>
        Spawn(from, Aside * direction.Ahead + RandomOffset(Spread, Spread * salvoIndex));

    public void SpawnBubbleScattered(Vector2 from) => Spawn(from, RandomOffset(Aside, Aside));

    static Vector2 RandomOffset(float x, float y) => new(Dice.Game.Between(-x, x), Dice.Game.Between(-y, y));

    /// <summary>Launches a bubble that first moves by <paramref name="aside"/> and then selects its target.</summary>
    void Spawn(Vector2 from, Vector2 aside)
    {
        var bubble = Launch(new Flight("board/bubble", PointOf(from)));
        GrowAndMoveTo(bubble, bubble.Position + aside, Ease.OutSine).Then(() => FlyToTarget(bubble));
    }

    static Sequence GrowAndMoveTo(Flight bubble, Vector2 place, Func<float, float> ease)
    {
        var (size, seconds) = (bubble.Scale, Vector2.Distance(bubble.Position, place) / Speed);
        bubble.Scale = default;
        return new Sequence(bubble).Append(bubble.MoveTo(place, seconds).Ease(ease)).Join(bubble.ScaleTo(size, seconds).Ease(Ease.OutBack));
    }

    void FlyToTarget(Flight bubble)
    {
        if (!Aim(bubble, FreeCubes().Where(static cell => Board.cellGrid[cell]!.bubble == 0)) && !Aim(bubble, Board.ListOpenCells()))
        {
            bubble.Destroy();
            Log.InEditor("仅在编辑器下输出，气泡，获取不到目标位置");
            return;
        }
        var (cell, start) = (bubble.Target!.Value, bubble.Position);
        var target = PointOf(cell);
        var control = new Vector2((start.X + target.X) / 2, MathF.Max(start.Y, target.Y) + Dice.Looks.Between(-Aside, Aside));
        bubble.FlyTo(target, control, 1).Then(() => bubble.Land(() => Board.AddBubbleAt(cell.x, cell.y, raisesGoal: false)));
    }

    /// <summary>Sends a bubble to each of the cells. The goal then requires these bubbles, too.</summary>
    public void SpawnMissiles(List<GridPoint> cells, Vector2 from)
    {
        foreach (var cell in cells)
        {
            var bubble = Launch(new Flight("board/bubble", PointOf(from)));
            GrowAndMoveTo(bubble, PointOf(cell), Ease.OutBack).Append(bubble.ShakeScale(.3f, .3f))
                .Then(() => bubble.Land(() => Board.AddBubbleAt(cell.x, cell.y, raisesGoal: true)));
        }
    }
}
