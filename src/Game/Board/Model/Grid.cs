namespace Cubegrove.Game.Board;

/// <summary>
/// Values for the cells of the board, by column and row. Outside the grid, reading returns the default value, so that code that looks at
/// the neighbours of a cell needs no check.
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
