namespace Cubegrove.Game.Board;

/// <summary>
/// Values by column and row of the board. Reading outside the grid returns the default value, so callers need no bounds check.
/// </summary>
public sealed class Grid<T>
{
    readonly T?[,] places = new T?[GamePlay.GridSize, GamePlay.GridSize];

    public T? this[int x, int y]
    {
        get => x is >= 0 and < GamePlay.GridSize && y is >= 0 and < GamePlay.GridSize ? places[x, y] : default;
        set => places[x, y] = value;
    }

    public T? this[GridPoint at] => this[at.x, at.y];

    public void Clear() => Array.Clear(places);
}
