using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Friend who needs the dog's help. Stays in one place and stops things that roll.</summary>
public sealed class Hare : StoryActor
{
    public Hare(Vector2 at, bool looksLeft = false) : base(skin: "hare")
    {
        (Position, LooksLeft) = (at, looksLeft);
        AttachBody(SolidLayer.Plain);
    }
}
