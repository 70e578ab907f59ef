using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Participants close together on a stone, the player in front.</summary>
sealed class LavaCrowd : Node
{
    const float OwnWidth = 92, OtherWidth = 66, RowDistance = 33, HeightToWidth = 250 / 420f;

    /// <summary>Number of seats in each row, from front to back. They differ because the stone is round.</summary>
    static readonly int[] SeatsPerRow = [5, 8, 9, 8, 7];

    /// <summary>All seats, from front to back. The first one is the player's.</summary>
    readonly List<Node> seats = [];

    public LavaCrowd(float width, int rows)
    {
        (Width, Height) = (width, width * HeightToWidth + 40);
        Add(new Picture("lava/stone-0") { Width = width }.In(Bottom));
        var (frontRow, seatDistance) = (width * .25f, width / 11);
        for (var row = 0; row < rows; row++)
            foreach (var column in ColumnsFromMiddle(SeatsPerRow[row]))
            {
                var size = LavaUserElement.SizeFor(seats.Count == 0 ? OwnWidth : OtherWidth);
                var place = new Vector2(column * seatDistance, frontRow + row * RowDistance);
                seats.Add(new() { Floats = true, Anchor = new(.5f, 1), Width = size.X, Height = size.Y, Position = place });
            }
        Add([.. Enumerable.Reverse(seats)]);                 // rows in front are drawn over those behind them
    }

    /// <summary>Returns the positions of a row's seats relative to its middle, counted in seats. The middle ones come first.</summary>
    static IEnumerable<float> ColumnsFromMiddle(int count) =>
        Enumerable.Range(0, count).Select(i => i - (count - 1) / 2f).OrderBy(MathF.Abs);

    /// <summary>
    /// Puts participants on the seats until all seats are taken, and returns their nodes.
    /// The nodes are inactive. A participant appears with an animation when the node is made active.
    /// </summary>
    public IReadOnlyList<Node> Show(IEnumerable<LavaUserRecord> users)
    {
        foreach (var seat in seats) seat.Clear();
        var nodes = new List<Node>();
        foreach (var (user, seat) in users.Zip(seats))
        {
            var node = new LavaUserElement(user, seat.Width) { Active = false };
            node.Attach(new Appearing());
            seat.Add(node);
            nodes.Add(node);
        }
        return nodes;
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
