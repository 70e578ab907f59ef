namespace Cubegrove.Game.App.Look;

/// <summary>
/// Scrolling list. A window sets onInitializeItem, which fills a row with the entry of an index, and calls <see cref="RefreshList"/>
/// whenever the data has changed.
/// </summary>
public sealed class UIWarpContent<TRow>(bool sideways) : RowList<TRow>(sideways) where TRow : Node, new()
{
    public Action<TRow, int> onInitializeItem = static (_, _) => { };

    public void RefreshList(int count, bool toStart = false)
    {
        Show(count, onInitializeItem);
        if (toStart) (Offset, Speed) = (0, 0);
    }
}
