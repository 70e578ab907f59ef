using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Items that an event has counted on the board.</summary>
/// <param name="Place">Position on the screen.</param>
public sealed record CollectTipRecord(CollectTipKind Kind, int Count, Vector2 Place);
