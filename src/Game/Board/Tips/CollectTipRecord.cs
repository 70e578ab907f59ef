using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Something that an event has counted on the board.</summary>
/// <param name="Place">On the stage.</param>
public sealed record CollectTipRecord(CollectTipKind Kind, int Count, Vector2 Place);
