using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>A stone in the lava with room for thirteen. The further away, the smaller it is, with all who stand on it.</summary>
public sealed class LavaStoneElement : Picture
{
    /// <summary>Where feet may stand, from the front to the back: parts of its width and height.</summary>
    static readonly Vector2[] Slots =
    [
        new(.5f, .57f), new(.27f, .53f), new(.73f, .53f), new(.11f, .42f), new(.89f, .42f), new(.36f, .4f), new(.64f, .4f),
        new(.21f, .3f), new(.79f, .3f), new(.36f, .24f), new(.64f, .24f), new(.25f, .14f), new(.75f, .14f),
    ];

    /// <summary>Where one falls from it.</summary>
    static readonly Vector2[] Drops = [new(-.12f, .78f), new(1.12f, .78f), new(-.24f, .36f)];

    /// <summary>Its height for its width, as it was drawn.</summary>
    const float Shape = 250 / 420f;

    Node? treasure;

    /// <param name="place">0 is the first one.</param>
    public LavaStoneElement(int place) : base(place == LavaActivityManager.Stages ? "lava/stone-last" : $"lava/stone-{place % 3}") => Floats = true;

    /// <summary>Where it is seen from there: 0 is where one stands, the last one carries the treasure.</summary>
    public void LookFrom(int ahead, int last)
    {
        var far = last == 0 ? 0 : ahead / (float)last;
        Width = ahead == 0 ? 400 : ahead == last ? 250 : 245 - 55 * far;
        Anchor = new(ahead == 0 || ahead == last ? .5f : ahead % 2 == 0 ? .1f + .12f * far : .9f - .12f * far, 1 - far * (1.15f - .15f * far));
        if (treasure != null) (treasure.Position.Y, treasure.Scale) = ahead == 0 ? (150, new(1.7f)) : (24, Vector2.One);
    }

    protected override void OnCreated() => Attach(new Floating(far: 3, seconds: 3.5f));

    /// <summary>Stands in its middle, and behind those who have come to it.</summary>
    public void Carry(Node treasure) => Add(this.treasure = treasure.At(Top));

    /// <summary>The player comes first, in front and larger.</summary>
    public void Place(IReadOnlyList<int> friends)
    {
        foreach (var friend in Children.ToArray().OfType<LavaUserElement>()) friend.Destroy();
        for (var i = Math.Min(friends.Count, Slots.Length) - 1; i >= 0; i--)
        {
            var friend = new LavaUserElement(Width * (i == 0 ? .23f : .16f), isMe: i == 0) { Floats = true, Anchor = default };
            friend.Show(friends[i], golden: i % 5 == 2);
            friend.Position = FeetOn(Slots[i], friend);
            Add(friend);
        }
    }

    /// <summary>The last ones did not make it.</summary>
    public void Drop(int count)
    {
        foreach (var (friend, place) in Children.ToArray().OfType<LavaUserElement>().Zip(Drops).Take(count)) friend.FallTo(FeetOn(place, friend));
    }

    Vector2 FeetOn(Vector2 slot, LavaUserElement friend) => new(Width * slot.X - friend.Width / 2, friend.Tallness - Width * Shape * slot.Y);
}
