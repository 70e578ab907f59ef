using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// A colour ball, which sends a beam to each cube of its colour and then removes all of them. If it is combined with a rocket or a bomb,
/// the cubes turn into rockets or bombs instead. These are then fired one after the other, from the top of the board to the bottom.
/// </summary>
public sealed class ColorBallBlastEffect : Activation
{
    const float SecondsPerBeam = .05f, SecondsPerTrigger = .35f;

    /// <summary>Indices of the rockets or bombs into which cubes have turned.</summary>
    readonly List<int> converted = [];
    /// <summary>Cells whose pieces must still be removed.</summary>
    List<GridPoint> targets = [];
    EItemType becomes;
    EColorType colour;
    Vector2? lastMarked;

    /// <param name="becomes">Kind of piece into which the cubes turn, or none to remove them.</param>
    /// <param name="group">Cells of the colour ball and of the pieces that were fired with it.</param>
    public void Play(EItemType becomes, EColorType colour, float delay, List<GridPoint> group)
    {
        (this.becomes, this.colour) = (becomes, colour);
        Run(RunStart(delay, group));
    }

    /// <summary>Marks the cubes, and then runs the rest of the effect.</summary>
    IEnumerator<Wait> RunStart(float delay, List<GridPoint> group)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var ball = Show($"board/colourball-{colour}");
        yield return Wait.Frame;                             // until the blast that fired the ball has removed its cubes
        Vibrate(ShakeKind.small);
        new Sequence(ball)
            .Append(ball.ScaleTo(1.25f, .25f).Ease(Ease.OutBack))
            .Append(ball.TurnBy(-3600, 6).Ease(Ease.Linear));
        var light = Show(new Effect("ball-light") { Tint = ParticleMgr.LightOf(colour) });
        PlaySound("sound_color");

        var cubes = colour.IsCubeColour ? Board.FindCubesOfColor(colour, includeCovered: false, includeChained: true) : [];
        targets = [.. cubes.Select(static cube => cube.Place), .. group];
        Dice.Game.Shuffle(targets);
        GridPoint[] order = [.. targets];
        yield return Wait.Seconds(.1f);

        foreach (var cell in order)
        {
            Add(new ColorBallBeam(colour, CentreOf(cell.x, cell.y) - Position, () => OnBeamArrived(cell)));
            yield return Wait.Seconds(SecondsPerBeam);
        }
        yield return Wait.Seconds(.5f);

        ball.Destroy();
        light.Destroy();
        Run(RunClear());
    }

    void OnBeamArrived(GridPoint cell)
    {
        var place = CentreOf(cell.x, cell.y) - Position;
        if (lastMarked is { } last) Add(new Lightning(last, place, ParticleMgr.LightOf(colour)));
        lastMarked = place;
        if (becomes == EItemType.none) Board.ShakePieceAt(cell.x, cell.y);
        else
        {
            RemoveOrConvert(cell);
            targets.Remove(cell);
        }
    }

    void RemoveOrConvert(GridPoint cell)
    {
        var index = Board.DamageChainsAt(cell.x, cell.y, becomes, colour, activatable: false, countGoals: true);
        if (index < 0) return;
        converted.Add(index);
        Managers.Notify<IBoardListener>(manager => manager.OnMade(becomes, cell.x, cell.y));
    }

    IEnumerator<Wait> RunClear()
    {
        foreach (var beam in All<ColorBallBeam>()) beam.Destroy();
        foreach (var cell in targets) RemoveOrConvert(cell);
        Burst("ball-end", colour);
        AddShockWave(.16f, 2, jolt: .05f);
        PlaySound("sound_jichuxiaochu");
        yield return Wait.Seconds(.3f);

        Board.RemoveBusy();
        if (becomes != EItemType.none)
        {
            yield return Wait.Seconds(.7f);
            SortConvertedPieces();
            while (Board.TriggerFirstPiece(converted)) yield return Wait.Seconds(SecondsPerTrigger);
        }
        Board.RemoveSettleHold();
        Destroy(after: 1);
    }

    /// <summary>
    /// Sorts the new pieces from the top row to the bottom, and from left to right within a row. They may have fallen since they
    /// were created.
    /// </summary>
    void SortConvertedPieces()
    {
        var pieces = converted.Select(Board.GetPiece).OfType<BoardPieceInfo>().ToList();
        SortPiecesByDirection(pieces, EDir.down);
        converted.Clear();
        converted.AddRange(pieces.Select(static piece => piece.index));
    }

    /// <summary>Sorts pieces by column or row. For <see cref="EDir.down"/>, for example, the highest row comes first.</summary>
    public static void SortPiecesByDirection(List<BoardPieceInfo> pieces, EDir direction)
    {
        Func<BoardPieceInfo, (int, int)>? place = direction switch
        {
            EDir.up => static piece => (piece.y, piece.x),
            EDir.right => static piece => (piece.x, -piece.y),
            EDir.down => static piece => (-piece.y, piece.x),
            EDir.left => static piece => (-piece.x, -piece.y),
            _ => null,
        };
        if (place == null) return;
        BoardPieceInfo[] sorted = [.. pieces.OrderBy(place)];
        pieces.Clear();
        pieces.AddRange(sorted);
    }
}

/// <summary>A short flash between two marked cubes.</summary>
sealed class Lightning : Sprite
{
    const float Seconds = .22f, Thickness = .5f;

    public Lightning(Vector2 from, Vector2 to, uint colour) : base("fx/lightning")
    {
        var line = to - from;
        (Position, Size, Turn) = ((from + to) / 2, new(line.Length(), Thickness), MathF.Atan2(line.Y, line.X) * 180 / MathF.PI);
        (Tint, Glows, Layer) = (colour, true, ParticleMgr.SortingLayer(0));
    }

    protected override void OnShown() => new Tween(this, Seconds, () => part =>
    {
        Scale.Y = (int)(part * 5) % 2 == 0 ? 1 : -1;
        Alpha = 1 - part * part;
    }).Ease(Ease.Linear).Then(Destroy);
}

/// <summary>A light that flies in an arc to a cube and marks it until all marked cubes are removed.</summary>
sealed class ColorBallBeam : Node
{
    const float FlightTime = .4f;

    readonly Effect light;
    readonly Vector2 control, end;
    readonly Action arrived;
    float elapsed;

    public ColorBallBeam(EColorType colour, Vector2 end, Action arrived)
    {
        (this.end, this.arrived, Layer) = (end, arrived, ParticleMgr.SortingLayer(0));
        control = new(.75f * end.X, MathF.Max(0, end.Y) + 1);
        Add(light = new("beam") { Tint = ParticleMgr.LightOf(colour) });
    }

    protected override void OnUpdate()
    {
        if (elapsed >= FlightTime) return;
        elapsed = MathF.Min(elapsed + Clock.Passed, FlightTime);
        light.Position = BezierUtil.Quadratic(elapsed / FlightTime, default, control, end);
        if (elapsed < FlightTime) return;
        light.Stop();
        Add(new Effect("beam-end") { Position = end, Tint = light.Tint });
        arrived();
    }
}
