namespace Cubegrove.Game.App.Look;

/// <summary>List of rows. Windows set how a row is filled, and call <see cref="RefreshList"/> when the data has changed.</summary>
public sealed class UIWarpContent<TRow>(bool sideways) : RowList<TRow>(sideways) where TRow : Node, new()
{
    public Action<TRow, int> onInitializeItem = static (_, _) => { };

    public void RefreshList(int count, bool toStart = false)
    {
        Show(count, onInitializeItem);
        if (toStart) (Offset, Speed) = (0, 0);
    }
}
