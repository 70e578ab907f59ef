using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>A stone in the lava with room for thirteen. The further away, the smaller it is, with all who stand on it.</summary>
public sealed class LavaStoneElement : Node
{
    const int Last = LavaActivityManager.Stages;
    /// <summary>Its width where the player stands, and its height for that, as it was drawn.</summary>
    const float InFront = 400, Shape = 250 / 420f;

    /// <summary>Where feet may stand, from the front to the back: parts of its width and height.</summary>
    static readonly Vector2[] Slots =
    [
        new(.5f, .57f), new(.27f, .53f), new(.73f, .53f), new(.11f, .42f), new(.89f, .42f), new(.36f, .4f), new(.64f, .4f),
        new(.21f, .3f), new(.79f, .3f), new(.36f, .24f), new(.64f, .24f), new(.25f, .14f), new(.75f, .14f),
    ];

    /// <summary>Where one falls from it.</summary>
    static readonly Vector2[] Drops = [new(-.12f, .78f), new(1.12f, .78f), new(-.24f, .36f)];

    readonly Picture mBG;
    /// <summary>As large as the stone in front. It shrinks as one.</summary>
    readonly Node crowd = new() { Floats = true, Width = InFront, Height = InFront * Shape };
    /// <summary>The heads of those at the back.</summary>
    readonly Node heads = new() { Floats = true, Anchor = new(.5f, 0), Position = new(0, 50) };
    Node? treasure;

    /// <summary>0 is the first one.</summary>
    public int Number { get; }
    /// <summary>Places of its friends: the player's in front, then further and further back.</summary>
    public IReadOnlyList<Node> Seats { get; }
    public IReadOnlyList<Node> DropSeats { get; }
    /// <summary>A bubble about it hides nobody who stands on it.</summary>
    public Node Heads => Seats[0].Children.IsEmpty ? this : heads;

    public LavaStoneElement(int number)
    {
        (Number, Floats) = (number, true);
        (Seats, DropSeats) = ([.. Slots.Select(static (slot, i) => SeatAt(slot, isFirst: i == 0))], [.. Drops.Select(static slot => SeatAt(slot, isFirst: false))]);
        Add(mBG = new Picture(number == Last ? "lava/stone-last" : $"lava/stone-{number % 3}"), crowd.With([.. DropSeats, .. Seats.Reverse(), heads]));
    }

    static Node SeatAt(Vector2 feet, bool isFirst)
    {
        var size = LavaUserElement.SizeOf(InFront * (isFirst ? .23f : .16f));
        return new() { Floats = true, Anchor = default, Width = size.X, Height = size.Y, Position = new(InFront * feet.X - size.X / 2, size.Y - InFront * Shape * feet.Y) };
    }

    protected override void OnCreated() => Attach(new Floating(far: 3, seconds: 3.5f));

    /// <summary>How large it is seen: 1 in front.</summary>
    public float Size => Width / InFront;

    /// <summary>Shows it as it is seen from the stone of that number, or on the way to the next one. Those behind are below the screen.</summary>
    public void LookFrom(float place)
    {
        float ahead = Number - place, near = Math.Clamp(1 - ahead, 0, 1), far = ahead > 0 ? ahead / (Last - place) : 0;
        var isLast = Number == Last;
        var side = isLast ? .5f : (Number % 2 == 1 ? .9f - .12f * far : .1f + .12f * far);
        mBG.Width = Width = float.Lerp(isLast ? 250 : 245 - 55 * far, InFront, near) - 120 * MathF.Min(0, ahead);
        Anchor = new(float.Lerp(side, .5f, near), float.Lerp(1 - far * (1.15f - .15f * far), 1, near) - .6f * MathF.Min(0, ahead));
        crowd.Scale = new(Size);
        if (treasure != null) (treasure.Position.Y, treasure.Scale) = (float.Lerp(24, 150, near), new(float.Lerp(1, 1.7f, near)));
    }

    /// <summary>Stands in its middle, and behind those who have come to it.</summary>
    public void Carry(Node treasure)
    {
        Add(this.treasure = treasure.At(Top));
        Add(crowd);
    }

    /// <summary>Takes away everybody who stands there.</summary>
    public void Empty()
    {
        mBG.KillTweens();
        mBG.Alpha = 1;
        foreach (var seat in Seats.Concat(DropSeats)) seat.Clear();
    }

    public void Sink() => mBG.FadeTo(0, 1).Ease(Ease.OutSine);
}
