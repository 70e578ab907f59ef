using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Participants close together on a stone, the player in front.</summary>
sealed class LavaCrowd : Node
{
    const float OwnWidth = 92, OtherWidth = 66, RowDistance = 33, HeightToWidth = 250 / 420f;

    /// <summary>Number of seats in each row, from front to back. They differ because the stone is round.</summary>
    static readonly int[] SeatsPerRow = [5, 8, 9, 8, 7];

    readonly List<Node> seats = [];

    public LavaCrowd(float width, int rows)
    {
        (Width, Height) = (width, width * HeightToWidth + 40);
        Add(new Picture("lava/stone-0") { Width = width }.In(Bottom));
        List<Node> frontToBack = [];
        for (var row = 0; row < rows; row++)
            foreach (var column in ColumnsFromMiddle(SeatsPerRow[row]))
            {
                var size = LavaUserElement.SizeOf(seats.Count == 0 ? OwnWidth : OtherWidth);
                var place = new Vector2(column * width / 11, width * .25f + row * RowDistance);
                var seat = new Node { Floats = true, Anchor = new(.5f, 1), Width = size.X, Height = size.Y, Position = place };
                seats.Add(seat);
                frontToBack.Add(seat);
            }
        frontToBack.Reverse();
        Add([.. frontToBack]);
    }

    /// <summary>Returns the seats of a row as distances from its middle, the nearest first.</summary>
    static IEnumerable<float> ColumnsFromMiddle(int count) =>
        Enumerable.Range(0, count).Select(i => i - (count - 1) / 2f).OrderBy(MathF.Abs);

    /// <summary>
    /// Puts participants on the seats, as many as there is room for, and returns their nodes. Each appears when its node is made active.
    /// </summary>
    public IReadOnlyList<Node> Show(IEnumerable<LavaUserRecord> users)
    {
        foreach (var seat in seats) seat.Clear();
        var friends = new List<Node>();
        foreach (var (user, seat) in users.Zip(seats))
        {
            var friend = new LavaUserElement(user, seat.Width) { Active = false };
            friend.Attach(new Appearing());
            seat.Add(friend);
            friends.Add(friend);
        }
        return friends;
    }

    /// <summary>Animation of an appearing participant.</summary>
    sealed class Appearing : Behaviour
    {
        protected override void OnShown()
        {
            (Node.Position, Node.Scale) = (new(0, -30), default);
            new Sequence(Node).Append(Node.ScaleTo(new Vector2(.95f, 1.05f), .165f))
                .Append(Node.MoveTo(default, .099f).Ease(Ease.OutCubic))
                .Join(Node.ScaleTo(new Vector2(1.05f, .95f), .099f).Ease(Ease.InSine))
                .Append(Node.ScaleTo(1, .066f).Ease(Ease.InSine));
        }
    }
}
