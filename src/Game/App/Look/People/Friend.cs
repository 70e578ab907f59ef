namespace Cubegrove.Game.App.Look;

/// <summary>A player as somebody who takes part: one of the nine friends looks out of a cup, a plane, a rocket. Whoever has a golden frame has a golden seat.</summary>
public sealed class Friend : Node
{
    readonly string seat;
    readonly Picture head = new("friend/0"), front;

    /// <param name="seat">Drawn with room for the head above it.</param>
    /// <param name="width">Of the seat.</param>
    /// <param name="head">How much of that the head takes.</param>
    public Friend(string seat, float width, float head)
    {
        this.seat = seat;
        this.head.Width = width * head;
        front = new(seat) { Width = width };
        Add(this.head.In(Top), front.In(Bottom));
    }

    /// <summary>0 to 8.</summary>
    public void Show(int friend, bool golden = false) => (head.Image, front.Image) = ($"friend/{friend}", golden ? $"{seat}-gold" : seat);
}
