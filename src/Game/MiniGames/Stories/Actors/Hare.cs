using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Who needs help. He stays where he is, and things that roll stop at him.</summary>
public sealed class Hare : StoryActor
{
    public Hare(Vector2 at, bool looksLeft = false) : base(skin: "hare")
    {
        (Position, LooksLeft) = (at, looksLeft);
        AttachBody(SolidLayer.Plain);
    }
}
