using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>
/// Stone in the lava with seats for thirteen participants. Stones further away are drawn smaller, with everybody on them.
/// </summary>
public sealed class LavaStoneElement : Node
{
    const int LastNumber = LavaActivityManager.Stages;
    /// <summary>Width of the stone in front, and the ratio of a stone's height to its width.</summary>
    const float FullWidth = 400, HeightToWidth = 250 / 420f;

    /// <summary>Positions of the participants' feet, from front to back, as fractions of the stone's width and height.</summary>
    static readonly Vector2[] FootPositions =
    [
        new(.5f, .57f), new(.27f, .53f), new(.73f, .53f), new(.11f, .42f), new(.89f, .42f), new(.36f, .4f), new(.64f, .4f),
        new(.21f, .3f), new(.79f, .3f), new(.36f, .24f), new(.64f, .24f), new(.25f, .14f), new(.75f, .14f),
    ];

    /// <summary>Positions beside the stone at which participants fall into the lava.</summary>
    static readonly Vector2[] DropPositions = [new(-.12f, .78f), new(1.12f, .78f), new(-.24f, .36f)];

    readonly Picture mBG;
    /// <summary>Contains all seats, laid out for the stone in front and scaled together.</summary>
    readonly Node seatArea = new() { Floats = true, Width = FullWidth, Height = FullWidth * HeightToWidth };
    /// <summary>Point above the participants' heads.</summary>
    readonly Node aboveHeads = new() { Floats = true, Anchor = new(.5f, 0), Position = new(0, 50) };
    Node? treasure;

    /// <summary>Number of the stone, counted from 0.</summary>
    public int Number { get; }
    /// <summary>Seats for participants, from front to back. The first one is the player's.</summary>
    public IReadOnlyList<Node> Seats { get; }
    public IReadOnlyList<Node> DropSeats { get; }
    /// <summary>
    /// Node to which a hint bubble points: a place above the participants' heads, so that the bubble hides nobody. On an empty stone it is
    /// the stone itself.
    /// </summary>
    public Node HintTarget => Seats[0].Children.IsEmpty ? this : aboveHeads;

    public LavaStoneElement(int number)
    {
        (Number, Floats) = (number, true);
        Seats = [.. FootPositions.Select(static (slot, i) => SeatAt(slot, isFirst: i == 0))];
        DropSeats = [.. DropPositions.Select(static slot => SeatAt(slot, isFirst: false))];
        mBG = new Picture(number == LastNumber ? "lava/stone-last" : $"lava/stone-{number % 3}");
        Add(mBG, seatArea.With([.. DropSeats, .. Seats.Reverse(), aboveHeads]));
    }

    static Node SeatAt(Vector2 feet, bool isFirst)
    {
        var size = LavaUserElement.SizeFor(FullWidth * (isFirst ? .23f : .16f));
        var position = new Vector2(FullWidth * feet.X - size.X / 2, size.Y - FullWidth * HeightToWidth * feet.Y);
        return new() { Floats = true, Anchor = default, Width = size.X, Height = size.Y, Position = position };
    }

    protected override void OnCreated() => Attach(new Floating(far: 3, seconds: 3.5f));

    /// <summary>Scale of the stone: 1 in front, smaller further away.</summary>
    public float ViewScale => Width / FullWidth;

    /// <summary>
    /// Moves and scales this stone as it looks from the stone on which the player stands. Stones behind the player are below the screen.
    /// </summary>
    /// <param name="ownStone">Number of the player's stone, with a fraction while the player moves on to the next one.</param>
    public void ShowAsSeenFrom(float ownStone)
    {
        float ahead = Number - ownStone, near = Math.Clamp(1 - ahead, 0, 1), far = ahead > 0 ? ahead / (LastNumber - ownStone) : 0;
        var isLast = Number == LastNumber;
        var side = isLast ? .5f : (Number % 2 == 1 ? .9f - .12f * far : .1f + .12f * far);
        mBG.Width = Width = float.Lerp(isLast ? 250 : 245 - 55 * far, FullWidth, near) - 120 * MathF.Min(0, ahead);
        Anchor = new(float.Lerp(side, .5f, near), float.Lerp(1 - far * (1.15f - .15f * far), 1, near) - .6f * MathF.Min(0, ahead));
        seatArea.Scale = new(ViewScale);
        if (treasure != null) (treasure.Position.Y, treasure.Scale) = (float.Lerp(24, 150, near), new(float.Lerp(1, 1.7f, near)));
    }

    /// <summary>Puts the treasure in the middle of the stone, behind the participants.</summary>
    public void AddTreasure(Node treasure)
    {
        Add(this.treasure = treasure.At(Top));
        Add(seatArea);
    }

    /// <summary>Removes all participants, and shows the stone again if it has sunk.</summary>
    public void Empty()
    {
        mBG.KillTweens();
        mBG.Alpha = 1;
        foreach (var seat in Seats.Concat(DropSeats)) seat.Clear();
    }

    public void Sink() => mBG.FadeTo(0, 1).Ease(Ease.OutSine);
}
