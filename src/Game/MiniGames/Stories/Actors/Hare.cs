using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Hare that the player has to rescue. It stays in one place; rolling things stop at it.</summary>
public sealed class Hare : StoryActor
{
    public Hare(Vector2 at, bool looksLeft = false) : base(skin: "hare")
    {
        (Position, LooksLeft) = (at, looksLeft);
        AttachBody(SolidLayer.Plain);
    }
}
