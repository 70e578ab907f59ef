namespace Cubegrove.Game.Board;

/// <summary>What lies on the places of a board, by column and row. Outside of it lies nothing: whoever looks beyond an edge needs no test of his own.</summary>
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
