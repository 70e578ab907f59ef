namespace Cubegrove.Game.Board;

/// <summary>A cell of the board: column and row. Rows count upward.</summary>
public readonly record struct GridPoint(int x, int y);
