using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Friends who stand on a stone, close together, the player in front.</summary>
sealed class LavaCrowd : Node
{
    const float Mine = 92, Others = 66, StepBack = 33, Shape = 250 / 420f;

    /// <summary>How many fit beside each other, from the front to the back: a stone is round.</summary>
    static readonly int[] Rows = [5, 8, 9, 8, 7];

    readonly List<Node> seats = [];

    public LavaCrowd(float width, int rows)
    {
        (Width, Height) = (width, width * Shape + 40);
        Add(new Picture("lava/stone-0") { Width = width }.In(Bottom));
        List<Node> behindEachOther = [];
        for (var row = 0; row < rows; row++)
            foreach (var column in FromTheMiddle(Rows[row]))
            {
                var size = LavaUserElement.SizeOf(seats.Count == 0 ? Mine : Others);
                var seat = new Node { Floats = true, Anchor = new(.5f, 1), Width = size.X, Height = size.Y, Position = new(column * width / 11, width * .25f + row * StepBack) };
                seats.Add(seat);
                behindEachOther.Add(seat);
            }
        behindEachOther.Reverse();
        Add([.. behindEachOther]);
    }

    /// <summary>0 for the middle, then to both sides in turn.</summary>
    static IEnumerable<float> FromTheMiddle(int count) =>
        Enumerable.Range(0, count).Select(i => i - (count - 1) / 2f).OrderBy(MathF.Abs);

    /// <summary>As many as there is room for. They come when they are made active.</summary>
    public IReadOnlyList<Node> Show(IEnumerable<LavaUserRecord> users)
    {
        foreach (var seat in seats) seat.Clear();
        var friends = new List<Node>();
        foreach (var (user, seat) in users.Zip(seats))
        {
            var friend = new LavaUserElement(user, seat.Width) { Active = false };
            friend.Attach(new Arriving());
            seat.Add(friend);
            friends.Add(friend);
        }
        return friends;
    }

    /// <summary>Shoots up from below, and settles.</summary>
    sealed class Arriving : Behaviour
    {
        protected override void OnShown()
        {
            (Node.Position, Node.Scale) = (new(0, -30), default);
            new Sequence(Node).Append(Node.ScaleTo(new Vector2(.95f, 1.05f), .165f))
                .Append(Node.MoveTo(default, .099f).Ease(Ease.OutCubic)).Join(Node.ScaleTo(new Vector2(1.05f, .95f), .099f).Ease(Ease.InSine))
                .Append(Node.ScaleTo(1, .066f).Ease(Ease.InSine));
        }
    }
}
