using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Shows bubbles that fly out of cannons and other pieces. Each lands on a cell and then surrounds the piece on it.</summary>
public sealed class BubbleCannonWindow : BoardOverlay
{
    const float Speed = 500, Aside = 200, Spread = 20;

    public static BubbleCannonWindow? Instance => RunningGame.Find<BubbleCannonWindow>();

    /// <summary>Launches one of the bubbles that a cannon shoots at once.</summary>
    /// <param name="salvoIndex">Index of the bubble among them. The higher it is, the more the direction varies.</param>
    public void SpawnBubble(Vector2 from, EDir direction, int salvoIndex) =>
        Spawn(from, Aside * direction.UnitVector + RandomOffset(Spread, Spread * salvoIndex));

    /// <summary>Launches a bubble in a random direction.</summary>
    public void SpawnBubbleScattered(Vector2 from) => Spawn(from, RandomOffset(Aside, Aside));

    static Vector2 RandomOffset(float x, float y) => new(Dice.Game.Between(-x, x), Dice.Game.Between(-y, y));

    /// <summary>Launches a bubble that first moves by <paramref name="offset"/> and then selects its target.</summary>
    void Spawn(Vector2 from, Vector2 offset)
    {
        var bubble = Launch(new Flight("board/bubble", ToOverlay(from)));
        GrowAndMoveTo(bubble, bubble.Position + offset, Ease.OutSine).Then(() => FlyToTarget(bubble));
    }

    static Sequence GrowAndMoveTo(Flight bubble, Vector2 place, Func<float, float> ease)
    {
        var (size, seconds) = (bubble.Scale, Vector2.Distance(bubble.Position, place) / Speed);
        bubble.Scale = default;
        return new Sequence(bubble).Append(bubble.MoveTo(place, seconds).Ease(ease)).Join(bubble.ScaleTo(size, seconds).Ease(Ease.OutBack));
    }

    void FlyToTarget(Flight bubble)
    {
        var cubes = UncoveredCubes().Where(static cell => Board.cellGrid[cell]!.bubble == 0);
        if ((ReserveTarget(bubble, cubes) ?? ReserveTarget(bubble, Board.ListOpenCells())) is not { } cell)
        {
            bubble.Destroy();
            Board.LoseBubble();
            Log.InEditor("仅在编辑器下输出，气泡，获取不到目标位置");
            return;
        }
        var (start, target) = (bubble.Position, ToOverlay(cell));
        var control = new Vector2((start.X + target.X) / 2, MathF.Max(start.Y, target.Y) + Dice.Looks.Between(-Aside, Aside));
        bubble.FlyTo(target, control, 1).Then(() => bubble.Land(() => Board.AddBubbleAt(cell.x, cell.y, raisesGoal: false)));
    }

    /// <summary>Sends a bubble to each of the cells, and raises the goal for bubbles by their number.</summary>
    public void SpawnMissiles(List<GridPoint> cells, Vector2 from)
    {
        foreach (var cell in cells)
        {
            var bubble = Launch(new Flight("board/bubble", ToOverlay(from)));
            GrowAndMoveTo(bubble, ToOverlay(cell), Ease.OutBack).Append(bubble.ShakeScale(.3f, .3f))
                .Then(() => bubble.Land(() => Board.AddBubbleAt(cell.x, cell.y, raisesGoal: true)));
        }
    }
}
