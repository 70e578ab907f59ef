namespace Cubegrove.Game.Board;

/// <summary>What a special piece, a booster or a launcher sets going. It hits the board through the same calls as everything else, and lets go of what it holds.</summary>
public abstract class Activation : Node
{
    protected static GamePlay Board => GamePlay.Instance!;
}
