namespace Cubegrove.Game.App.Look;

/// <summary>Participant of a race: one of nine characters in a seat such as a cup or a plane. The seat can be golden.</summary>
public sealed class SeatedCharacter : Node
{
    readonly string seat;
    readonly Picture head = new("friend/0"), front;

    /// <param name="seat">Name of the picture of the seat. The head is drawn behind its upper edge.</param>
    /// <param name="width">Width of the seat.</param>
    /// <param name="head">Width of the head as a share of the seat's width.</param>
    public SeatedCharacter(string seat, float width, float head)
    {
        this.seat = seat;
        this.head.Width = width * head;
        front = new(seat) { Width = width };
        Add(this.head.In(Top), front.In(Bottom));
    }

    /// <summary>Shows one of the characters, 0 to 8.</summary>
    public void Show(int character, bool golden = false) =>
        (head.Image, front.Image) = ($"friend/{character}", golden ? $"{seat}-gold" : seat);
}
